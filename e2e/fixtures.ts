import { expect, type Locator, test as base, type Page } from '@playwright/test';
import { localService, type TestService, type Who } from '../local-service/testing';
import { startServices } from '../scripts/test-services';

export { expect } from '@playwright/test';

type Fixtures = {
  /** The local service of this worker, in its first state at the start of each journey. */
  service: TestService;
  /** Makes the next opening start with this patient signed in; "running" if missing. */
  signIn: (who?: Who) => Promise<void>;
  /** Opens the app at a path, in Arabic unless said otherwise. */
  openApp: (options?: { path?: string; lang?: 'ar' | 'en' }) => Promise<Page>;
};

type WorkerFixtures = { ownService: TestService };

export const test = base.extend<Fixtures, WorkerFixtures>({
  ownService: [
    // oxlint-disable-next-line no-empty-pattern -- the test runner reads the names of a fixture's needs here
    async ({}, use) => {
      const { addresses, stop } = await startServices(1, process.env.APP);
      await use(localService(addresses[0]));
      stop();
    },
    { scope: 'worker' },
  ],
  async service({ ownService }, use) {
    await ownService.reset();
    await use(ownService);
  },
  async signIn({ page, service }, use) {
    await use(async (who) => {
      const session = await service.session(who);
      await store(page, 'auth', { user: session, email: '', isWebengageHashedDataSaved: false });
    });
  },
  async openApp({ page, service }, use) {
    await use(async ({ path = '', lang = 'ar' } = {}) => {
      if (lang === 'en') await store(page, 'rtl', { rtl: false });
      await page.goto(service.url + path);
      return page;
    });
  },
});

/** Puts a slice into the store for the app's first start in this page. Later starts have the app's own. */
const store = (page: Page, slice: string, state: unknown) =>
  page.addInitScript(
    ([name, value]) => {
      const key = 'halvio-root\\persist:root';
      const mark = `prepared ${name}`;
      if (sessionStorage.getItem(mark)) return;
      sessionStorage.setItem(mark, 'yes');
      const root = JSON.parse(localStorage.getItem(key) ?? '{}') as Record<string, string>;
      root[name] = value;
      localStorage.setItem(key, JSON.stringify(root));
    },
    [slice, JSON.stringify(state)] as const,
  );

/** The app's own tabs. Pages can have tabs too. */
export const tabs = (page: Page) =>
  page
    .getByRole('tablist')
    .filter({ has: page.getByRole('tab', { name: /^(Menu|القائمة)/ }) })
    .getByRole('tab');

/** Opens the last page of the menu, which has the language and the log-out. */
export async function openPreferences(page: Page) {
  await tabs(page).last().click();
  await page.getByRole('tab', { name: /^(Preferences|التفضيلات)$/ }).click();
}

/**
 * The browser says that it is offline a moment before it refuses requests. A reply in between would make the app believe
 * that its server can be reached, so it is told again once there are none.
 */
export async function goOffline(page: Page) {
  await page.context().setOffline(true);
  const isAnswered = () =>
    page.evaluate(() =>
      fetch('/', { method: 'HEAD', cache: 'no-store' }).then(
        () => true,
        () => false,
      ),
    );
  await expect.poll(isAnswered).toBe(false);
  await page.evaluate(() => dispatchEvent(new Event('offline')));
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Finds a card by its title, with which its name begins. */
export const card = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`^${title}`) });

/** Scrolls down until this place is drawn: the lower parts of the home come late. */
export async function scrollHomeTo(page: Page, place: Locator) {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  await expect(async () => {
    // What comes late can stand above the part in view.
    if (await place.isVisible()) await place.scrollIntoViewIfNeeded({ timeout: 300 });
    else await page.mouse.wheel(0, height / 3);
    await expect(place).toBeInViewport({ timeout: 300 });
  }).toPass();
}

/** Signs a guest in, in English, from the sheet or page that asks for it. */
export async function signInByEmail(page: Page) {
  await button(page, 'Sign in with e-mail').click();
  const email = page.getByRole('textbox', { name: 'E-mail', exact: true });
  // The page takes the focus when it comes into view.
  await expect(email).toBeFocused();
  await email.fill('noura@example.com');
  const password = page.getByLabel('Password', { exact: true });
  await password.fill('a-calm-day');
  await password.press('Enter');
}

/** Answers the question in view. It is found by its number, which screen readers hear. */
export async function answer(page: Page, number: number, choice: string) {
  await expect(
    page.getByRole('progressbar', { name: new RegExp(`(Question|السؤال) ${number} `) }),
  ).toBeVisible();
  // While a page slides in, a tap counts as a hasty second one.
  await page.waitForTimeout(400);
  await page.getByRole('radio', { name: choice }).click();
}

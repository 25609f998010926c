import { expect, type Locator, test as base, type Page } from '@playwright/test';
import { localService, type TestService, type Who } from '../local-service/testing';
import { startServices } from '../scripts/test-services';

export { expect } from '@playwright/test';

type Fixtures = {
  /** The local service of this worker, in its first state at the start of each journey. */
  service: TestService;
  /** The next opening finds this patient signed in, without the pages of sign-in; unless said otherwise "running". */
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

/** Puts a slice among those that the app finds at its first start in this page; later starts find the app's own. */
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

/** The app's own; pages have tabs too. */
export const tabs = (page: Page) =>
  page
    .getByRole('tablist')
    .filter({ has: page.getByRole('tab', { name: /^(Menu|القائمة)/ }) })
    .getByRole('tab');

/** The last page of the menu, where the language and the way out are. */
export async function openPreferences(page: Page) {
  await tabs(page).last().click();
  await page.getByRole('tab', { name: /^(Preferences|التفضيلات)$/ }).click();
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** A card is called all that stands on it, its title first. */
export const card = (page: Page, title: string) =>
  page.getByRole('button', { name: new RegExp(`^${title}`) });

/** What stands further down on the home comes when somebody comes near it. */
export async function scrollHomeTo(page: Page, place: Locator) {
  const { width, height } = page.viewportSize()!;
  await page.mouse.move(width / 2, height / 2);
  await expect(async () => {
    await page.mouse.wheel(0, height / 3);
    await expect(place).toBeInViewport({ timeout: 300 });
  }).toPass();
}

/** In English, from the sheet or page that asks a guest to sign in, to where they were going. */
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

/** Answers the question of a measure that is in view. Its number is what a screen reader hears. */
export async function answer(page: Page, number: number, choice: string) {
  await expect(
    page.getByRole('progressbar', { name: new RegExp(`(Question|السؤال) ${number} `) }),
  ).toBeVisible();
  // While a page slides in, a tap counts as the second one of two quick ones.
  await page.waitForTimeout(400);
  await page.getByRole('radio', { name: choice }).click();
}

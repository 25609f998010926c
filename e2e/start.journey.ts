import { type Page } from '@playwright/test';
import { button, card, expect, goOffline, openPreferences, tabs, test } from './fixtures';

const ARABIC = ['الرئيسية', 'جلساتي', 'المجتمع', 'البرامج', 'القائمة'];
const ENGLISH = ['Home', 'Sessions', 'Community', 'Programs', 'Menu'];

async function chooseLanguage(page: Page, present: 'ar' | 'en', wanted: string) {
  await openPreferences(page);
  await page.getByRole('button', { name: present === 'ar' ? /^اللغة/ : /^Language/ }).click();
  await page.getByRole('radio', { name: wanted }).click();
}

test('a first start is in Arabic and shows the way in, without tabs', async ({ openApp }) => {
  const page = await openApp();
  await expect(page.getByRole('button').first()).toBeVisible();
  await expect(page.getByRole('tablist')).toHaveCount(0);
  await expect(page.locator('html')).toHaveAttribute('lang', 'ar');
});

test('a patient changes the language and back, and a reload keeps both', async ({ openApp, signIn }) => {
  await signIn();
  const page = await openApp();
  await expect(tabs(page)).toHaveText(ARABIC);
  const firstTab = await tabs(page).first().boundingBox();

  await chooseLanguage(page, 'ar', 'English');
  await expect(tabs(page)).toHaveText(ENGLISH);
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
  expect((await tabs(page).last().boundingBox())!.x).toBeCloseTo(firstTab!.x);
  const isInFront = (tab: number) => expect(tabs(page).nth(tab)).toHaveAttribute('aria-selected', 'true');
  await isInFront(4);
  await page.reload();
  await expect(tabs(page)).toHaveText(ENGLISH);
  await isInFront(0);

  await chooseLanguage(page, 'en', 'العربية');
  await expect(tabs(page)).toHaveText(ARABIC);
});

test('a new language comes to the other tabs of the browser, and to one that is written in when that is left', async ({
  openApp,
  signIn,
  context,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await expect(tabs(page)).toHaveText(ARABIC);
  const other = await context.newPage();
  await other.goto(service.url);
  await button(other, 'ابحث عن مختص').click();
  const field = other.getByRole('textbox', { name: 'ابحث بالاسم' });
  await field.fill('نورة');

  await chooseLanguage(page, 'ar', 'English');
  await expect(tabs(page)).toHaveText(ENGLISH);
  await expect(field).toHaveValue('نورة');
  await other.goBack();
  await expect(tabs(other)).toHaveText(ENGLISH);
  await page.reload();
  await expect(tabs(page)).toHaveText(ENGLISH);
});

test('without a connection the app stays as it is and goes on by itself', async ({
  page,
  openApp,
  signIn,
  context,
}) => {
  await signIn();
  const failures: string[] = [];
  // This tab can't be loaded before the connection is back.
  await page.route(/\/MoreTab-/, (route) => route.abort());
  await openApp();
  page.on('pageerror', ({ message }) => failures.push(message));
  await expect(page.getByText('عيادة القلق والمزاج')).toBeVisible();
  await goOffline(page);
  for (const index of [1, 0]) await tabs(page).nth(index).click();
  await expect(tabs(page)).toHaveText(ARABIC);
  await tabs(page).last().click();
  await expect(page.getByRole('button', { name: 'حاول مرة أخرى' })).toBeVisible();
  await page.unroute(/\/MoreTab-/);
  await context.setOffline(false);
  await expect(page.getByRole('tab', { name: 'التفضيلات' })).toBeVisible();
  expect(failures).toEqual([]);
});

test('by keyboard and by finger a patient reaches what is in front, however small the window', async ({
  openApp,
  signIn,
}) => {
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  await page.setViewportSize({ width: 360, height: 640 });
  await page.reload();
  await expect(tabs(page)).toContainText(ENGLISH);
  await expect(page).toHaveTitle('Home · Halvio');
  await tabs(page).last().click();
  await expect(page).toHaveTitle('Menu · Halvio');

  const profile = page.getByRole('tab', { name: 'Profile', exact: true });
  await expect(profile).toBeVisible();
  await page.evaluate(() => (document.activeElement as HTMLElement).blur());
  await page.keyboard.press('Tab');
  await expect(profile).toBeFocused();

  await openPreferences(page);
  await card(page, 'Language').click();
  const close = button(page, 'Close');
  const { width, height } = (await close.boundingBox())!;
  expect(height).toBeLessThan(44);
  // At the edge of the 44 points that a finger needs.
  await close.click({ position: { x: width / 2 - 20, y: height / 2 + 20 } });
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a screen reader hears which tab is open, and what waits behind the others', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const { user } = await service.session();
  await service.realtime.set(`PatientChatCount/${user.id}`, { a1: 3, a2: 2 });
  const page = await openApp({ lang: 'en' });
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Sessions Unread messages: 5', selected: false })).toBeVisible();
});

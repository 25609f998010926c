import { type Page } from '@playwright/test';
import { expect, tabs, test } from './fixtures';

const ARABIC = ['الرئيسية', 'مواعيدي', 'المجتمع', 'البرامج', 'القائمة'];
const ENGLISH = ['Home', 'Appointments', 'Community', 'Programs', 'Menu'];

async function chooseLanguage(page: Page, present: 'ar' | 'en', wanted: string) {
  await tabs(page).last().click();
  await page.getByRole('button', { name: present === 'ar' ? 'اختر اللغة' : 'Choose the language' }).click();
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

  await chooseLanguage(page, 'ar', 'الإنجليزية');
  await expect(tabs(page)).toHaveText(ENGLISH);
  await expect(page.locator('html')).toHaveAttribute('lang', 'en');
  expect((await tabs(page).last().boundingBox())!.x).toBeCloseTo(firstTab!.x);
  const isInFront = (tab: number) => expect(tabs(page).nth(tab)).toHaveAttribute('aria-selected', 'true');
  await isInFront(4);
  await page.reload();
  await expect(tabs(page)).toHaveText(ENGLISH);
  await isInFront(0);

  await chooseLanguage(page, 'en', 'Arabic');
  await expect(tabs(page)).toHaveText(ARABIC);
});

test('without a connection the app stays as it is and goes on by itself', async ({
  openApp,
  signIn,
  context,
}) => {
  await signIn();
  const page = await openApp();
  const failures: string[] = [];
  page.on('pageerror', ({ message }) => failures.push(message));
  await expect(tabs(page)).toHaveText(ARABIC);
  await context.setOffline(true);
  for (const index of [1, 2, 0]) await tabs(page).nth(index).click();
  await expect(tabs(page)).toHaveText(ARABIC);
  // This tab has not been fetched yet; it can be once the connection is back.
  await tabs(page).last().click();
  await expect(page.getByRole('button', { name: 'حاول مرة أخرى' })).toBeVisible();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'حاول مرة أخرى' }).click();
  await expect(page.getByRole('button', { name: 'اختر اللغة' })).toBeVisible();
  expect(failures).toEqual([]);
});

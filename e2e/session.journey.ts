import { type Page } from '@playwright/test';
import { button, expect, tabs, test } from './fixtures';

async function signInByCode(page: Page) {
  await button(page, 'التالي').click();
  await button(page, 'التالي').click();
  await button(page, 'تسجيل الدخول').click();
  await page.getByRole('textbox', { name: 'رقم الجوال', exact: true }).fill('512345678');
  await button(page, 'متابعة').click();
  await expect(page.getByRole('textbox', { name: 'رمز التحقق', exact: true })).toBeFocused();
  await page.keyboard.type('1234');
}

test('a patient who signs in elsewhere is signed out here, and told why', async ({
  openApp,
  signIn,
  browser,
  service,
}) => {
  await signIn();
  const here = await openApp();
  await expect(tabs(here)).toHaveCount(5);

  const elsewhere = await (await browser.newContext()).newPage();
  await elsewhere.goto(service.url);
  await signInByCode(elsewhere);
  await expect(tabs(elsewhere)).toHaveCount(5);

  await expect(here.getByRole('status')).toContainText('تم تسجيل خروجك');
  await expect(button(here, 'التالي')).toBeVisible();
  await expect(tabs(here)).toHaveCount(0);
  // The device that took over stays signed in, also when it starts anew.
  await elsewhere.reload();
  await expect(tabs(elsewhere)).toHaveCount(5);

  // Nothing of the patient is left here but the language and the like.
  await here.reload();
  await expect(button(here, 'التالي')).toBeVisible();
  const stored = await here.evaluate(() => JSON.stringify(localStorage));
  expect(stored).not.toContain('noura@example.com');
});

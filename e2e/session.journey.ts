/*
 * Checks how a session ends: by a sign-in on another device, by logging out, and in a second tab.
 * Afterwards the intro must be back and the patient's data gone from local storage. The last
 * journey turns to the start of a session, in a browser whose storage is full.
 */
import { type Page } from '@playwright/test';
import { button, expect, openPreferences, tabs, test } from './fixtures';

/**
 * The button and its confirmation have the same name, so the second is looked for only within the
 * dialog.
 */
async function logOut(page: Page) {
  await openPreferences(page);
  await button(page, 'تسجيل الخروج').click();
  await page.getByRole('dialog').getByRole('button', { name: 'تسجيل الخروج' }).click();
}

/**
 * Expects the first page of the intro, in Arabic.
 */
async function signInByCode(page: Page) {
  await button(page, 'التالي').click();
  await button(page, 'التالي').click();
  await button(page, 'تسجيل الدخول').click();
  await page.getByRole('textbox', { name: 'رقم الجوال', exact: true }).fill('512345678');
  await button(page, 'متابعة').click();
  // The keyboard types into whatever has the focus, so the code must wait until its field has it.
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

  // A new context has its own storage and shares nothing with the first page, like a second
  // device.
  const elsewhere = await (await browser.newContext()).newPage();
  await elsewhere.goto(service.url);
  await signInByCode(elsewhere);
  await expect(tabs(elsewhere)).toHaveCount(5);

  // Nothing is done on this page meanwhile: it must notice the other sign-in by itself.
  await expect(here.getByRole('status')).toContainText('تم تسجيل خروجك');
  await expect(button(here, 'التالي')).toBeVisible();
  await expect(tabs(here)).toHaveCount(0);
  // The device that took over stays signed in, even after a reload.
  await elsewhere.reload();
  await expect(tabs(elsewhere)).toHaveCount(5);

  // Nothing of the patient is left here, only settings like the language.
  await here.reload();
  await expect(button(here, 'التالي')).toBeVisible();
  const stored = await here.evaluate(() => JSON.stringify(localStorage));
  expect(stored).not.toContain('noura@example.com');
});

test('whoever logs out is gone at once, also when the page is closed before the server answers', async ({
  openApp,
  signIn,
  service,
}) => {
  // Despite its name this call also sets a good answer: status 200 with a name that is easy to
  // find in the storage.
  await service.fail({
    path: 'v2.0/api/community-users',
    status: 200,
    body: { _id: 'u1', name: 'Palm', icon: '🌿' },
  });
  await signIn();
  const page = await openApp();
  const stored = () => page.evaluate(() => JSON.stringify(localStorage));
  // The name must have been stored first, or its absence at the end would prove nothing.
  await expect.poll(stored).toContain('Palm');

  // The answer takes four seconds, which leaves time to reload the page before it comes.
  await service.fail({ path: 'api/logout', delayMs: 4000 });
  await logOut(page);
  await expect(page.getByText('لحظة من فضلك، يجري تسجيل خروجك')).toBeVisible();
  await expect(tabs(page)).toHaveCount(0);
  await page.reload();
  await expect(button(page, 'التالي')).toBeVisible();
  for (const trace of ['Palm', 'noura@example.com']) await expect.poll(stored).not.toContain(trace);
});

test('a log-out counts in every tab of the browser', async ({ openApp, signIn, context, service }) => {
  await signIn();
  const page = await openApp();
  await expect(tabs(page)).toHaveCount(5);
  // A page of the same context shares the storage of the first, as tabs of one browser do.
  const other = await context.newPage();
  await other.goto(service.url);
  await expect(tabs(other)).toHaveCount(5);

  await logOut(page);
  await expect(button(page, 'التالي')).toBeVisible();
  await expect(button(other, 'التالي')).toBeVisible();
  await page.reload();
  await expect(button(page, 'التالي')).toBeVisible();
});

test('a browser without room for anything more lets the patient in', async ({ openApp }) => {
  const page = await openApp();
  await expect(button(page, 'التالي')).toBeVisible();
  await page.evaluate(() => {
    // Fills the storage to the brim. Each text that fits is kept under a new key, and each that
    // doesn't halves the size: 4194304, 2097152 and so on down to 1. When not even one character
    // fits, the size becomes 0 and the loop ends.
    for (let size = 2 ** 22; size >= 1;) {
      try {
        localStorage.setItem(`other ${Math.random()}`, 'x'.repeat(size));
      } catch {
        size = Math.floor(size / 2);
      }
    }
  });
  await signInByCode(page);
  await openPreferences(page);
  await expect(button(page, 'تسجيل الخروج')).toBeVisible();
});

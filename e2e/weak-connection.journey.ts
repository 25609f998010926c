import { type Page } from '@playwright/test';
import { button, expect, goOffline, signInByEmail, tabs, test } from './fixtures';

const TRY_AGAIN = 'حاول مرة أخرى';

test('what could not be fetched comes by itself once the connection is back', async ({
  openApp,
  signIn,
  context,
  page,
}) => {
  await signIn();
  // The connection breaks when the page has its first file and needs the others.
  page.on('requestfinished', (request) => {
    if (request.url().includes('/index-')) void goOffline(page);
  });
  let lost = 0;
  page.on('requestfailed', (request) => {
    if (request.url().includes('/__common-')) lost += 1;
  });
  await openApp();
  await expect(button(page, TRY_AGAIN)).toBeVisible();
  // By now the browser has failed several times, and remembers it.
  await expect.poll(() => lost).toBeGreaterThan(2);
  await context.setOffline(false);
  await expect(tabs(page)).toHaveCount(5);
});

test('home stands without the parts of it that could not be fetched', async ({ openApp, signIn, page }) => {
  let lost = 0;
  const parts = ['HomeBottom-', 'TivraFloating', 'ChatAccessModal-', 'JoinSheet-', 'MoodSettingsModal-'];
  for (const part of parts) {
    await page.route(`**/${part}*`, async (route) => {
      lost += 1;
      await route.abort();
    });
  }
  await signIn('member');
  await openApp();
  await expect.poll(() => lost).toBeGreaterThan(2);
  await page.getByRole('tab', { name: 'المقاييس' }).click();
  await expect(page.getByRole('tab', { name: 'المقاييس', selected: true })).toBeVisible();
  // Nor does a sheet that is missing take the page away.
  for (const opener of [tabs(page).nth(2), button(page, 'كيف تشعر اليوم؟')]) {
    await opener.click();
    await expect(page.getByText('حدث خطأ ما. حاول مرة أخرى.')).toBeVisible();
    await button(page, 'إغلاق').last().click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  await expect(button(page, TRY_AGAIN)).toHaveCount(0);
});

test('a guest who is faster than the code waits for it', async ({ openApp, page }) => {
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/__common-*', async (route) => {
    await held;
    await route.continue();
  });
  const asked = page.waitForRequest('**/__common-*');
  await openApp();
  for (let step = 0; step < 2; step += 1) await button(page, 'التالي').click();
  // The parts are already being loaded when the guest asks for them.
  await asked;
  await page.waitForTimeout(1500);
  await page.getByText('ربما لاحقًا').click();
  release();
  await expect(tabs(page)).toHaveCount(5);
});

test('whoever has to sign in again finds what they left, in each tab, and nobody else does', async ({
  openApp,
  signIn,
  service,
  context,
}) => {
  test.slow();
  await signIn();
  const page = await openApp({ lang: 'en' });
  const otherTab = await context.newPage();
  await otherTab.goto(service.url);
  const field = (tab: Page) => tab.getByRole('textbox', { name: 'Write a message' });
  const openChat = async (tab: Page) => {
    await tabs(tab).nth(1).click();
    await button(tab, 'Chat').first().click();
  };
  await openChat(otherTab);
  await field(otherTab).fill('In the other tab');
  await openChat(page);

  const refusal = { status: 401, body: { message: 'Unauthorized' } };
  const unsent = page.getByText('Not sent. Tap to try again.');
  /** The server takes no text any more, and gives no new token. */
  const expire = async (text: string) => {
    await service.fail({ path: 'api/patients/refresh-jwt', ...refusal, times: 1 });
    await service.fail({ method: 'POST', path: 'api/appointments/:id/chat', ...refusal, times: 1 });
    await field(page).fill(text);
    await button(page, 'Send').click();
    await page.getByRole('dialog', { name: 'Please sign in again' }).getByRole('button').last().click();
  };
  await expire('From the tunnel');
  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeFocused();
  await expect(button(otherTab, 'Sign in with e-mail')).toBeVisible();
  await page.reload();
  await signInByEmail(page);
  await openChat(page);
  await unsent.click();
  await expect(unsent).toHaveCount(0);
  await expect(page.getByText('From the tunnel')).toHaveCount(1);
  await openChat(otherTab);
  await expect(field(otherTab)).toHaveValue('In the other tab');

  await expire('For nobody else');
  const phone = page.getByRole('textbox', { name: 'Mobile number' });
  await expect(phone).toBeFocused();
  await phone.fill('501000006');
  await button(page, 'Continue').click();
  await expect(page.getByRole('textbox', { name: 'Verification code' })).toBeFocused();
  await page.keyboard.type('1234');
  for (const tab of [page, otherTab]) {
    // The other tab follows by loading its page again.
    await expect(async () => {
      await expect(tabs(tab)).toHaveCount(5);
      const kept = await tab.evaluate(() => JSON.stringify([sessionStorage, localStorage]));
      expect(kept).not.toMatch(/For nobody else|In the other tab/);
    }).toPass();
  }
});

test('a link that waits for its reply can be given up', async ({ openApp, signIn, page }) => {
  await signIn();
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/api/consultants?id=c1*', async (route) => {
    await answered;
    await route.continue();
  });
  const reply = page.waitForResponse((response) => response.url().includes('api/consultants?id=c1'));
  await openApp({ path: 'ar/consultants/c1' });
  await button(page, 'إلغاء').click();
  await tabs(page).last().click();
  answer();
  await reply;
  // Long enough for a profile to open.
  await page.waitForTimeout(500);
  await expect(tabs(page).last()).toHaveAttribute('aria-selected', 'true');
});

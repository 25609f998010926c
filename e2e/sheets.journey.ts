/*
 * Checks how sheets and dialogs get along with the history of the browser. Back closes the topmost
 * one first, and a screen that opens meanwhile, from a push or a link, hides them until the
 * patient comes back. Many checks tell two states apart: hidden, where the sheet may still exist
 * and keep its contents, and a count of zero, where it is gone.
 */
import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { button, expect, openPreferences, tabs, test } from './fixtures';

/** What local builds of the app offer in place of a phone's notices. */
declare const halvioRecorder: { clickPush(data: { deepLink: string }): void };

/**
 * Acts as if the patient had tapped a notice with this link. The path goes in as an argument,
 * because the function runs in the page and can't see the variables of the test.
 */
const followLink = (page: Page, path: string) =>
  page.evaluate((deepLink) => halvioRecorder.clickPush({ deepLink }), `halvioapp://ar/${path}`);

async function startSession(service: TestService) {
  const message = {
    // The one that runs from the start of the service.
    data: { action: 'appointment_started', appointmentId: '62dc09e388149fc89e76872b' },
    notification: { title: 'جلستك بدأت', body: 'مختصك في انتظارك' },
  };
  // The push is addressed to the user of the service's current session, so somebody has to be
  // signed in.
  await service.push({ userId: (await service.session()).user.id }, message);
}

test('a session that starts comes before a sheet and a question, and both are as they were afterwards', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  // The device must have registered its token before a push can reach it.
  await expect.poll(() => service.requests('api/patients/push-tokens')).toHaveLength(1);
  await button(page, 'ابحث عن مختص').click();
  await button(page, 'ترتيب').click();
  const sheet = page.getByRole('dialog', { name: 'ترتيب' });
  const cheapest = sheet.getByRole('radio', { name: 'الأقل أولًا' });
  // The choice is made but the sheet stays open, so there is something to lose when the session
  // comes up.
  await cheapest.click();

  await startSession(service);
  await expect(sheet).toBeHidden();
  // The first back leaves the session and shows the sheet again with its choice. The next one
  // closes the sheet, and the list stays.
  await page.goBack();
  await expect(sheet).toBeVisible();
  await expect(cheapest).toBeChecked();
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  await expect(button(page, 'ترتيب')).toBeVisible();

  await page.goBack();
  await expect(button(page, 'ترتيب')).toHaveCount(0);
  // Parts of the list may still be fading out over the tabs, and must not take the tap.
  await openPreferences(page);
  await button(page, 'تسجيل الخروج').click();
  const question = page.getByRole('dialog', { name: 'تسجيل الخروج' });
  await expect(question).toBeVisible();
  // The same message a second time, now over a question instead of a sheet.
  await startSession(service);
  await expect(question).toBeHidden();
  await page.goBack();
  await expect(question).toBeVisible();
  await page.goBack();
  await expect(question).toHaveCount(0);
  // Closing the question leaves the patient on the last tab, where it was asked.
  await expect(tabs(page).last()).toHaveAttribute('aria-selected', 'true');
});

test('back closes a sheet over a sheet first, then the sheet, and never leaves the app for it', async ({
  openApp,
}) => {
  const page = await openApp({ lang: 'en' });
  const address = page.url();
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await button(page, 'Sign in').click();
  const phone = page.getByRole('textbox', { name: 'Mobile number', exact: true });
  // Half a number is enough: it only has to be found again once the list of countries has closed.
  await phone.fill('0512');
  await page.getByRole('button', { name: /Country or region/ }).click();
  await expect(page.getByRole('button', { name: /Egypt/ })).toBeVisible();

  await page.goBack();
  await expect(page.getByRole('button', { name: /Egypt/ })).toHaveCount(0);
  await expect(phone).toHaveValue('0512');
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Going forward must not bring a closed sheet back.
  await page.goForward();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  // A reload closes sheets, and skips the entries that they have left in the history.
  await button(page, 'Sign in').click();
  await expect(phone).toBeVisible();
  await page.reload();
  await expect(button(page, 'Next')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // The address is the one from the start, so neither the sheets nor the reload have led anywhere
  // else.
  expect(page.url()).toBe(address);
});

test('what a guest has written in the prompt outlives another screen', async ({ openApp }) => {
  const page = await openApp({ lang: 'en' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  // The second tab asks a guest to sign in.
  await tabs(page).nth(1).click();
  const prompt = page.getByRole('dialog', { name: 'Sign in to continue' });
  const phone = prompt.getByRole('textbox', { name: 'Mobile number', exact: true });
  await phone.fill('0512');
  // The course opens while the prompt is up. The prompt must step aside without losing the number
  // or, on return, the focus.
  await followLink(page, 'courses/k1');
  await expect(prompt).toBeHidden();
  await page.goBack();
  await expect(phone).toHaveValue('0512');
  await expect(phone).toBeFocused();
  await page.goBack();
  await expect(prompt).toHaveCount(0);
  await expect(tabs(page)).toHaveCount(5);
});

test('a sheet that has just been asked for doesn’t come up over the screen that opens meanwhile', async ({
  openApp,
  signIn,
}) => {
  await signIn();
  const page = await openApp();
  await button(page, 'ابحث عن مختص').click();
  const card = page.locator('[data-fs-element=Consultant_Clicked]:visible').first();
  // The profile was loaded before, so it opens at once.
  await card.click();
  await expect(button(page, 'احجز الآن')).toBeVisible();
  await page.goBack();
  // On a slow phone a second tap is faster than the sheet.
  await button(page, 'ترتيب').evaluate(
    (sort: HTMLElement, next) => {
      sort.click();
      (next as HTMLElement).click();
    },
    await card.elementHandle(),
  );
  const sheet = page.getByRole('dialog', { name: 'ترتيب' });
  await expect(button(page, 'احجز الآن')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await page.goBack();
  // The tap that was overtaken must not block the next one: now the sheet does open.
  await button(page, 'ترتيب').click();
  await expect(sheet).toBeVisible();
});

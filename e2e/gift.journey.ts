import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { button, expect, test } from './fixtures';

declare const halvioRecorder: { clickPush(data: { deepLink: string }): void };

const bankPage = (page: Page) => page.frameLocator('iframe');
const card = (page: Page) => page.getByRole('button', { name: 'Card' });

/** What the server was asked to send, and to whom. */
const gifts = async (service: TestService) =>
  (await service.requests('api/transfers/patient-transfers')).map(({ body }) => body);

/** Fills in a gift in English, up to the choice of how to pay. */
async function choose(page: Page, number: string, amount: string) {
  await page.getByRole('textbox', { name: 'Mobile number' }).fill(number);
  await button(page, 'Continue').click();
  await page.getByRole('textbox', { name: 'Amount of the gift' }).fill(amount);
  await button(page, 'Continue').click();
}

test('a friend from the contacts gets a gift from the balance, once, and the next one begins anew', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ path: 'ar/halvio/send-gift' });
  await button(page, 'اختر من جهات الاتصال').click();
  await page.getByRole('button', { name: 'Mariam Al Suwaidi' }).click();
  await page.getByRole('button', { name: '+971 50 123 4567' }).click();
  await button(page, 'متابعة').click();
  const amount = page.getByRole('checkbox', { name: '50 ريال', exact: true });
  await expect(amount).toBeInViewport();
  // What a push opens over the gift is closed first. Then the gift is as it was.
  await page.evaluate(() => halvioRecorder.clickPush({ deepLink: 'halvioapp://ar/programs/p1' }));
  await expect(amount).toBeHidden();
  await page.goBack();
  await amount.click();
  await button(page, 'متابعة').click();
  await page.getByRole('switch', { name: 'المحفظة' }).click();
  await button(page, 'تأكيد').dblclick();
  await expect(page.getByText('971501234567')).toBeVisible();
  expect(await gifts(service)).toEqual([
    {
      paymentMethod: 'WALLET',
      receiverPhone: '501234567',
      countryCode: '971',
      amount: '50',
      hidePatientName: false,
    },
  ]);

  await button(page, 'أرسل هدية أخرى').click();
  const number = page.getByRole('textbox', { name: 'رقم الجوال' });
  await expect(number).toHaveValue('');
  await number.fill('0501000003');
  await button(page, 'متابعة').click();
  await page.getByRole('checkbox', { name: '100 ريال' }).click();
  await button(page, 'متابعة').click();
  await expect(page.getByRole('img', { name: '135 ريال' })).toBeVisible();
});

test('a refused card, then another friend: whoever closes the page right after paying has paid for that one', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en', path: 'ar/halvio/send-gift' });
  // The bank's page can be used at once, even while the app still asks whether it was reached.
  await page.route(service.url, () => {});
  await choose(page, '501000002', '50');
  await card(page).click();
  // A patient who has cancelled isn't told that nothing was paid, though the bank calls it refused.
  await bankPage(page).getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Continue').click();
  await card(page).click();
  await bankPage(page).getByRole('button', { name: 'The bank refuses' }).click();
  await expect(page.getByText('The payment didn’t go through')).toBeVisible();
  await button(page, 'Close').last().click();
  await button(page, 'Close').last().click();
  await button(page, 'Back').click();

  await choose(page, '501000003', '100');
  await card(page).click();
  // The bank's answer comes after its page has closed.
  await expect(bankPage(page).getByRole('button', { name: 'Pay' })).toBeVisible();
  const bank = (await page.locator('iframe').getAttribute('src'))!;
  await button(page, 'Close').last().click();
  await page.request.post(bank, { multipart: { outcome: 'paid' } });
  await expect(page.getByText('100 went to 966501000003')).toBeVisible();
  expect(await gifts(service)).toHaveLength(3);
});

test('without a reply nobody is told that a gift failed; who pays again was warned, and hears of it after a restart', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en', path: 'ar/halvio/send-gift' });
  const address = '**/patient-transfers';
  // The server sends the gift, and its reply is lost while the patient tries to leave.
  await page.route(address, async (route) => {
    await route.fetch();
    await page.keyboard.press('Escape');
    await route.abort();
  });
  await choose(page, '501000002', '50');
  await page.getByRole('switch', { name: 'Wallet' }).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('We couldn’t confirm your payment')).toBeVisible();
  await button(page, 'Close').last().click();
  await page.unroute(address);

  await button(page, 'Continue').click();
  await card(page).click();
  await expect(page.getByText('You may have paid already')).toBeVisible();
  expect(await gifts(service)).toHaveLength(1);
  await button(page, 'Pay again').click();
  await expect(bankPage(page).getByRole('button', { name: 'Pay' })).toBeVisible();
  const bank = (await page.locator('iframe').getAttribute('src'))!;
  await page.goto('about:blank');
  await page.request.post(bank, { multipart: { outcome: 'paid' } });
  await page.goto(service.url);
  await expect(page.getByText('Your gift has arrived')).toBeVisible();
});

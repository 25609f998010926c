import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, expect, test } from './fixtures';

const EXPIRED = idOf('wallet transaction', -18);
const TOP_UP = idOf('wallet transaction', -1);

const lookAway = (page: Page, hidden: boolean) =>
  page.evaluate((value) => Object.defineProperty(document, 'hidden', { configurable: true, value }), hidden);

test('an expired amount comes back by a push, once, also when the reply is lost', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  const { user } = await service.session();
  const openPush = async (transactionId: string, title: string) => {
    const data = { action: 'expired_wallet_transaction', transactionId };
    await lookAway(page, true);
    await service.push({ userId: user.id }, { data, notification: { title, body: 'انظر محفظتك' } });
    const notice = page.getByRole('button', { name: title });
    await expect(notice).toBeVisible();
    await lookAway(page, false);
    await notice.click();
  };
  await expect.poll(() => service.requests('api/patients/push-tokens')).toHaveLength(1);
  await openPush(EXPIRED, 'انتهى رصيد');
  const details = page.getByRole('dialog', { name: 'تفاصيل المعاملة' });
  await expect(details.getByRole('heading', { name: 'انتهت صلاحية هذا الرصيد' })).toBeVisible();
  // This was left of the 100 riyals.
  await expect(details.getByRole('img', { name: '-45 ريال' })).toBeVisible();

  const refusal = { ar: 'لا يمكن استعادته الآن', en: 'Not now' };
  await service.fail({ path: 'v2.0/api/wallets/restore', status: 400, body: { message: refusal }, times: 1 });
  await button(page, 'استعده').click();
  await expect(page.getByText(refusal.ar)).toBeVisible();
  await button(page, 'إغلاق').last().click();

  await page.route('**/api/wallets/restore', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, 'استعده').click();
  await expect(details.getByText('تمت استعادته')).toBeVisible();

  await openPush(TOP_UP, 'رصيد آخر');
  await expect(details.getByRole('heading', { name: 'تم شحن محفظتك' })).toBeVisible();
  await expect(details.getByText('تمت استعادته')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(details).toBeHidden();
  await expect(page.getByRole('img', { name: '230 ريال' })).toBeVisible();
});

test('what was read stays when it can’t be read again; each tab shows its own total', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Wallet').click();
  await expect(page.getByRole('img', { name: '185 SAR', exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Cashback' }).click();
  await expect(page.getByRole('img', { name: '20 SAR', exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Cashback' }).last()).toContainText('Expired on');

  await page.getByRole('tab', { name: 'Balance' }).click();
  const topUp = page.getByRole('button', { name: 'Wallet top-up' }).first();
  await expect(topUp).toBeVisible();
  await service.fail({ path: 'v2.0/api/wallets/:id', status: 500, times: 40 });
  await button(page, 'Refresh').first().press('Enter');
  await expect(page.getByRole('dialog')).toContainText('Something went wrong');
  await button(page, 'Close').click();
  await expect(topUp).toBeVisible();
  await expect(page.getByRole('img', { name: '185 SAR', exact: true })).toBeVisible();
});

test('a top-up without a reply isn’t called failed or sent again unasked; the next one ends in the new balance', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  const pay = page.locator('[data-fs-element=Payment_Button_Clicked]');
  const sent = async () => (await service.requests('api/patient/wallet/top-up')).length;
  await page.getByRole('tab', { name: 'القائمة' }).click();
  await button(page, 'المحفظة').click();
  await button(page, 'اشحن').click();

  await page.route('**/wallet/top-up', async (route) => {
    await route.fetch();
    await page.goBack();
    await route.abort();
  });
  await pay.dblclick();
  await expect(page.getByText('لم نتمكن من تأكيد الدفع')).toBeVisible();
  await button(page, 'إغلاق').last().click();
  await pay.click();
  await button(page, 'لا تدفع الآن').click();
  expect(await sent()).toBe(1);

  await page.unroute('**/wallet/top-up');
  await page.getByRole('radio', { name: '150' }).click();
  await pay.click();
  await button(page, 'ادفع مرة أخرى').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'ادفع' }).click();
  await expect(page.getByRole('heading', { name: 'تم شحن محفظتك' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('img', { name: '350 ريال' })).toBeVisible();
  expect(await sent()).toBe(2);
});

import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { idOf } from '../local-service/records';
import { button, expect, goOffline, test } from './fixtures';

const payButton = (page: Page) => page.locator('[data-fs-element=Payment_Button_Clicked]');
const bankPage = (page: Page) => page.frameLocator('iframe');

/** The purchases that the server was asked for. */
const purchases = async (service: TestService) =>
  (await service.requests('api/appointments-v3')).filter(({ method }) => method === 'POST');

const profile = `ar/consultants/${idOf('consultant', 2)}`;

/** From a consultant's profile to the payment of two sessions. */
async function bookSession(page: Page, time = 1) {
  // If the insurer's answer comes late, its sheet comes first.
  const insurance = page.getByRole('dialog', { name: 'طريقة الحجز' });
  await page.addLocatorHandler(insurance, () => button(page, 'احجز الآن').last().click());
  await button(page, 'احجز الآن').click();
  await page.getByRole('radio', { name: 'جلستان' }).check();
  await button(page, 'التالي').click();
  await page.getByRole('radiogroup', { name: 'الأوقات المتاحة' }).getByRole('radio').nth(time).check();
  await button(page, 'التالي').click();
  await expect(payButton(page)).toBeVisible();
}

test('a session is paid once, however hasty the taps, and whoever closes the page right after paying has paid', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ path: profile });
  // The page is closed before the app hears from the bank.
  await page.routeWebSocket(/\.ws/, () => {});
  await bookSession(page);
  await payButton(page).dblclick();
  await bankPage(page).getByRole('button', { name: 'ادفع' }).click();
  await expect(bankPage(page).getByText('تم الدفع')).toBeVisible();
  await button(page, 'إغلاق').last().click();
  await expect(page.getByText('تم حجز جلستك')).toBeVisible();
  expect(await purchases(service)).toHaveLength(1);
  // The step back that follows a closed page would remove it.
  await page.waitForTimeout(1000);
  await expect(page.getByText('تم حجز جلستك')).toBeVisible();
});

test('a payment that is given up leads back to the profile, and the wallet is whole again', async ({
  openApp,
  signIn,
}) => {
  await signIn();
  const page = await openApp({ path: profile });
  await bookSession(page);
  await page.getByRole('switch', { name: 'ادفع من محفظتك' }).click();
  await expect(page.getByText('للمبلغ المتبقي')).toBeVisible();
  await payButton(page).click();
  await bankPage(page).getByRole('button', { name: 'يرفض البنك' }).click();
  await expect(page.getByText('لم تكتمل عملية الدفع')).toBeVisible();
  await button(page, 'إغلاق').last().click();
  // Another way to pay can be chosen here.
  await payButton(page).click();
  await bankPage(page).getByRole('button', { name: 'إلغاء' }).click();
  await expect(payButton(page)).toHaveCount(0);
  await bookSession(page);
  await expect(page.getByRole('img', { name: '(185)' })).toBeVisible();
});

test('who closes the bank’s page unpaid is asked before paying again, and hears of the first payment after a restart', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ path: profile });
  await bookSession(page);
  await payButton(page).click();
  await expect(bankPage(page).getByRole('button', { name: 'ادفع' })).toBeVisible();
  const bank = (await page.locator('iframe').getAttribute('src'))!;
  await button(page, 'إغلاق').last().click();
  await expect(page.getByText('نسأل البنك عن دفعتك')).toBeVisible();
  await expect(payButton(page)).toHaveCount(0);

  // The time of the first booking is taken now.
  await bookSession(page, 3);
  await payButton(page).click();
  await button(page, 'لا تدفع الآن').click();
  expect(await purchases(service)).toHaveLength(1);

  await page.goto('about:blank');
  await page.request.post(bank, { multipart: { outcome: 'paid' } });
  await page.goto(service.url);
  await expect(page.getByText('وصلت دفعتك')).toBeVisible();
});

test('without a reply nobody is told that a payment failed, and nothing is sent again', async ({
  openApp,
  signIn,
  service,
  context,
}) => {
  await signIn();
  const page = await openApp({ path: profile });
  await bookSession(page);

  await goOffline(page);
  await payButton(page).click();
  await expect(page.getByText('لم يُرسل شيء')).toBeVisible();
  await button(page, 'إغلاق').last().click();
  await context.setOffline(false);

  // The server books, and its reply is lost while the patient tries to leave.
  await page.route('**/api/appointments-v3', async (route) => {
    await route.fetch();
    await page.goBack();
    await route.abort();
  });
  await payButton(page).click();
  await expect(page.getByText('لم نتمكن من تأكيد الدفع')).toBeVisible();
  expect(await purchases(service)).toHaveLength(1);
});

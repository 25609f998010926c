import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, expect, test } from './fixtures';

const payButton = (page: Page) => page.locator('[data-fs-element=Payment_Button_Clicked]');
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const MEMBER = 'v2.0/api/family-members/:id';
const DECLARATION = 'v2.0/api/general-approval';

test('a session for a cousin of 16: a guardian is asked for once, and the consent is signed and booked in the cousin’s name', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('family');
  const page = await openApp({ path: `ar/consultants/${idOf('consultant', 2)}` });
  // If the insurer's answer comes late, its sheet comes first.
  const insurance = page.getByRole('dialog', { name: 'طريقة الحجز' });
  await page.addLocatorHandler(insurance, () => button(page, 'احجز الآن').last().click());
  await button(page, 'احجز الآن').click();
  await button(page, 'التالي').click();
  await page.getByRole('radiogroup', { name: 'الأوقات المتاحة' }).getByRole('radio').nth(1).check();
  await button(page, 'التالي').click();
  await page.getByRole('radio', { name: 'لينا' }).click();

  await payButton(page).click();
  await button(page, 'أضف ولي الأمر').click();
  await field(page, 'الاسم').fill('سعاد الغامدي');
  await page.getByRole('radio', { name: 'أخرى' }).click();
  await field(page, 'صلة القرابة').fill('خالتها');
  await button(page, 'التالي').click();
  const mobile = field(page, 'رقم جوال ولي الأمر');
  await mobile.fill('٠٥٥١٢٣٤٥٦٧');
  await service.fail({ method: 'PATCH', path: MEMBER, status: 500, times: 1 });
  await button(page, 'التالي').click();
  await page
    .getByRole('dialog', { name: /^لم يصلنا رد/ })
    .getByRole('button', { name: 'إغلاق' })
    .click();
  await expect(mobile).toHaveValue('551234567');
  // What was saved counts at once, even if it is slow to be read again.
  await service.fail({ method: 'GET', path: MEMBER, delayMs: 5000 });
  await service.fail({ method: 'PATCH', path: MEMBER, delayMs: 6000, times: 1 });
  await button(page, 'التالي').click();
  // A patient who pays before the guardian is saved gets the notice again, but not the questions.
  await page.keyboard.press('Escape');
  await expect(mobile).toHaveCount(0);
  await payButton(page).click();
  const notice = page.getByRole('dialog', { name: 'نحتاج إلى موافقة ولي الأمر' });
  await expect(notice).toBeVisible();
  await expect(notice).toHaveCount(0);
  const saves = (await service.requests(MEMBER)).filter(({ method }) => method === 'PATCH');
  expect(saves.at(-1)?.body).toEqual({
    guardian: {
      name: 'سعاد الغامدي',
      customRelation: 'خالتها',
      guardianMobile: '551234567',
      countryCode: '966',
    },
  });

  const consent = page.getByRole('link', { name: 'إقرار الموافقة على العلاج' });
  await consent.click();
  await page.getByRole('radio', { name: 'المستفيد' }).click();
  await field(page, 'رقم الجوال').fill('0551112222');
  await page.getByRole('checkbox', { name: 'أوافق على الحقوق والمسؤوليات' }).click();
  await button(page, 'وقّع').click();
  await expect(consent).toHaveCount(0);

  await payButton(page).click();
  await expect(page.locator('iframe')).toBeVisible();
  const declared = (await service.requests(DECLARATION)).map(({ body }) => body);
  const familyMember: unknown = expect.any(String);
  expect(declared).toEqual([
    expect.objectContaining({ responsibleName: 'لينا', emergencyPhone: '0551112222', familyMember }),
    declared[0],
  ]);
});

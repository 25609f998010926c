import { idOf } from '../local-service/records';
import { button, expect, goOffline, tabs, test } from './fixtures';

const FAMILY = 'v2.0/api/family-members';

test('a son is added without a connection at first, survives a reload, and has a session booked for him', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  const openFamily = async () => {
    await tabs(page)
      .filter({ hasText: /القائمة/ })
      .click();
    await button(page, 'أفراد العائلة').click();
  };
  await openFamily();
  await expect(page.getByText('لم تضف أحدًا من عائلتك بعد')).toBeVisible();
  await button(page, 'إضافة فرد من العائلة').click();
  await field('الاسم').fill('فارس');
  await field('العمر').fill('٢٠');
  await page.getByRole('radio', { name: 'ذكر' }).click();

  // The page is loaded again in the middle of the form.
  await page.reload();
  const add = button(page, 'إضافة فرد من العائلة');
  await expect(add.or(tabs(page).first())).toBeVisible();
  if (!(await add.isVisible())) await openFamily();
  await add.click();
  await expect(field('الاسم')).toHaveValue('فارس');
  await page.getByRole('radio', { name: 'الابن', exact: true }).click();

  await goOffline(page);
  await button(page, 'إضافة').click();
  await page
    .getByRole('dialog', { name: /^يبدو أن الاتصال/ })
    .getByRole('button', { name: 'إغلاق' })
    .click();
  await page.context().setOffline(false);
  await expect(field('العمر')).toHaveValue('20');

  // The same while he is being saved: the form must not offer to add him a second time.
  const isSaved = new Promise<void>((resolve) => {
    void page.route(`**/${FAMILY}*`, async (route) => {
      if (route.request().method() !== 'POST') return route.continue();
      await route.fetch();
      resolve();
    });
  });
  await button(page, 'إضافة').dblclick();
  await expect(button(page, 'جارٍ الإضافة…')).toBeVisible();
  await isSaved;
  await page.reload();
  await openFamily();
  await expect(page.getByText('العمر: 20 سنة')).toBeVisible();
  await add.click();
  await expect(field('الاسم')).toHaveValue('');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const added = (await service.requests(FAMILY)).filter(({ method }) => method === 'POST');
  expect(added).toHaveLength(1);

  await page.goto(`${service.url}ar/consultants/${idOf('consultant', 2)}`);
  await button(page, 'احجز الآن').click();
  await button(page, 'التالي').click();
  await page.getByRole('radiogroup', { name: 'الأوقات المتاحة' }).getByRole('radio').nth(1).check();
  await button(page, 'التالي').click();
  await page.getByRole('radio', { name: 'فارس (الابن)' }).click();
  await page.locator('[data-fs-element=Payment_Button_Clicked]').click();
  await expect(page.locator('iframe')).toBeVisible();
  const [booking] = await service.requests('api/appointments-v3');
  const familyMember: unknown = expect.stringMatching(/./);
  expect(booking?.body).toMatchObject({ familyMember });
});

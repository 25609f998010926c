import { button, expect, test } from './fixtures';

test('the first mood is noted with its reason and some words, over a reload, and stands on the home', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('fresh');
  const page = await openApp();
  await button(page, 'كيف تشعر اليوم؟').click();
  const sheet = page.getByRole('dialog', { name: 'كيف حالك اليوم؟' });
  const press = (name: string) => sheet.getByRole('button', { name, exact: true }).click();
  await press('التالي');
  const faces = sheet.getByRole('slider', { name: 'مزاجك' });
  await faces.press('ArrowLeft');
  await expect(faces).toHaveAttribute('aria-valuetext', 'جيد');
  await press('متابعة');
  await sheet.getByRole('radio', { name: 'النوم' }).click();
  await sheet.getByRole('textbox').fill('نمت جيدًا');

  await page.reload();
  await expect(sheet.getByRole('radio', { name: 'النوم' })).toBeChecked();
  await expect(sheet.getByRole('textbox')).toHaveValue('نمت جيدًا');
  await press('متابعة');
  await press('ليس الآن');
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('button', { name: 'سجل المزاج' })).toBeVisible();
  await expect(button(page, 'كيف تشعر اليوم؟')).toBeHidden();

  const saved = async () => (await service.requests('v2.0/api/mood-records/:id')).map(({ body }) => body);
  await expect.poll(saved).toMatchObject([{ description: 'نمت جيدًا', reason: expect.any(String) }]);
  const records = await service.requests('v2.0/api/mood-records');
  expect(records.filter(({ method }) => method === 'POST')).toHaveLength(1);
});

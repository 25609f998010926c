import { button, expect, test } from './fixtures';

const SHYNESS = '644a2cc1759fbe05110a8d0c';

test('a member joins a course for nothing, sees one film after the other, and says how it was', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('member');
  const page = await openApp({ path: `ar/courses/${SHYNESS}` });
  await expect(page.getByText('مجاني مع هالفيو بلس')).toBeVisible();
  await button(page, 'انضم إلى الدورة').dblclick();
  await button(page, 'ابدأ الدورة').click();
  await expect(button(page, 'انضم إلى الدورة')).toHaveCount(0);
  const joins = await service.requests('api/courses/pay');
  expect(joins.map(({ body }) => body)).toEqual([{ courseId: SHYNESS, paymentMethod: 'halvioWallet' }]);

  const film = (title: string) => page.getByRole('button', { name: new RegExp(`^${title}`) });
  const forward = button(page, 'تقديم 10 ثوانٍ');
  await button(page, '01 البداية').click();
  await film('مرحبًا بك').click();
  await expect(page.getByText('التالي: لماذا يحدث هذا؟')).toBeVisible();
  await forward.click();
  // The next film starts by itself. A patient who leaves now finds both where they were.
  await expect(page.getByText('التالي: تمرين اليوم')).toBeVisible();
  await page.waitForTimeout(3000);
  await button(page, 'إغلاق').click();
  await expect(film('مرحبًا بك')).toHaveAccessibleName(/شاهدت 100%/);
  await expect(film('لماذا يحدث هذا؟')).toHaveAccessibleName(/شاهدت [1-9]\d%/);

  await film('لماذا يحدث هذا؟').click();
  const question = page.getByRole('dialog', { name: 'تقييم الدورة' });
  await expect(async () => {
    if (await forward.isVisible()) await forward.click({ timeout: 3000 });
    await expect(question).toBeVisible({ timeout: 1000 });
  }).toPass({ timeout: 60_000 });
  await question.getByRole('textbox').fill('هادئة وواضحة');
  await question.getByRole('button', { name: 'قيّم', exact: true }).click();
  // What the course has changed shows in the scale.
  await button(page, 'أعد المقياس الآن').click();
  await expect(page.getByRole('heading', { name: 'مقياس الخجل' })).toBeVisible();
});

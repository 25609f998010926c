import { button, expect, test } from './fixtures';

declare const halvioRecorder: { clickPush(data: { deepLink: string }): void };

test('a patient reads who a consultant is, and the name stays in sight', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await button(page, 'ابحث عن مختص').click();
  const card = page.locator('[data-fs-element=Consultant_Clicked]:visible', { hasText: 'أحمد المالكي' });
  await card.click();

  const name = page.getByRole('heading', { name: 'أ. أحمد المالكي' });
  await expect(name).toBeInViewport();
  await button(page, 'عرض المزيد').click();
  await expect(button(page, 'عرض أقل')).toBeVisible();
  await page.getByRole('button', { name: 'مرخّص من الهيئة' }).click();
  await page.getByRole('dialog', { name: 'مؤهَّل ومرخَّص' }).getByRole('button', { name: 'فهمت' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.mouse.move(200, 400);
  await expect(async () => {
    // Sections that come later make the page longer.
    await page.mouse.wheel(0, 5000);
    await expect(page.getByRole('heading', { name: 'مختصون آخرون' })).toBeInViewport({ timeout: 500 });
  }).toPass();
  await expect(name).toBeInViewport({ ratio: 1 });
  await expect(name).toHaveCSS('color', 'rgb(255, 255, 255)');
  // The price and the way into a booking never scroll away.
  await expect(button(page, 'احجز الآن')).toBeInViewport({ ratio: 1 });

  // The reviews are read again at each visit.
  await button(page, 'رجوع').click();
  await card.click();
  await expect(page.getByText('إجمالي التقييمات')).toBeVisible();
  await expect.poll(() => service.requests('api/rates/get-rates-paginated')).toHaveLength(2);
});

test('nothing that was begun with one consultant goes on with the next', async ({ openApp, signIn }) => {
  await signIn();
  const page = await openApp({ path: 'ar/consultants/75ddd0bb32c7dd81bff335ed' });
  await button(page, 'احجز الآن').click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.evaluate(() =>
    halvioRecorder.clickPush({ deepLink: 'halvioapp://ar/consultants/176587aeadfcde4a9e50495b' }),
  );
  await expect(page.getByRole('heading', { name: 'أ. أحمد المالكي' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

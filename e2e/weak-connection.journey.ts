import { button, expect, tabs, test } from './fixtures';

const TRY_AGAIN = 'حاول مرة أخرى';

test('what could not be fetched comes at the first press once the connection is back', async ({
  openApp,
  signIn,
  context,
  page,
}) => {
  await signIn();
  // The connection goes when the page has its first file and wants the others.
  page.on('requestfinished', (request) => {
    if (request.url().includes('/index-')) void context.setOffline(true);
  });
  let lost = 0;
  page.on('requestfailed', (request) => {
    if (request.url().includes('/__common-')) lost += 1;
  });
  await openApp();
  await expect(button(page, TRY_AGAIN)).toBeVisible();
  // By now the browser has given up several times, and remembers it.
  await expect.poll(() => lost).toBeGreaterThan(2);
  await context.setOffline(false);
  await button(page, TRY_AGAIN).click();
  await expect(tabs(page)).toHaveCount(5);
});

test('home stands without the parts of it that could not be fetched', async ({ openApp, signIn, page }) => {
  let lost = 0;
  for (const part of ['HomeBottom-', 'TivraFloating', 'ChatAccessModal-']) {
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
  // The parts are on their way already when the guest asks for them.
  await asked;
  await page.waitForTimeout(1500);
  await page.getByText('ربما لاحقًا').click();
  release();
  await expect(tabs(page)).toHaveCount(5);
});

test('a patient whose session the server has ended is asked to sign in again', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const refusal = { status: 401, body: { message: 'Unauthorized' } };
  await service.fail({ path: 'api/patients/refresh-jwt', ...refusal });
  const page = await openApp();
  await expect(tabs(page)).toHaveCount(5);
  const question = page.getByRole('dialog', { name: 'نحتاج إلى التأكد من هويتك' });
  await expect.poll(() => service.requests('api/patients/refresh-jwt')).toHaveLength(1);
  await expect(question).toHaveCount(0);

  await service.fail({ path: 'v2.0/api/consultants/search', ...refusal });
  await button(page, 'ابحث عن مختص').click();
  await expect(question).toBeVisible();
  await button(page, 'تسجيل الدخول').click();
  await expect(button(page, 'التالي')).toBeVisible();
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

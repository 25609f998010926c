import { type Page } from '@playwright/test';
import { type TestService } from '../local-service/testing';
import { expect, test } from './fixtures';

const cards = (page: Page) => page.locator('[data-fs-element=Consultant_Clicked]:visible');

/** The parameters of the last search, without the page. */
async function lastSearch(service: TestService) {
  const searches = await service.requests('v2.0/api/consultants/search');
  return searches.at(-1)?.query;
}

async function lookAround(page: Page) {
  for (let step = 0; step < 2; step += 1) await page.getByRole('button', { name: 'التالي' }).click();
  await page.getByText('ربما لاحقًا').click();
}

async function openList(page: Page) {
  await page.getByRole('button', { name: 'ابحث عن مختص' }).click();
  await expect(cards(page).first()).toBeVisible();
}

test('a patient looks through the consultants, narrows them down and opens one', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await openList(page);
  expect(await lastSearch(service)).toMatchObject({ type: 'specialist' });

  await page.getByRole('tab', { name: 'الأطباء' }).click();
  await expect.poll(() => lastSearch(service)).toMatchObject({ type: 'doctor', page: '1' });
  await expect(page.getByText('الأطباء يشخّصون الحالة')).toBeVisible();
  // The tabs come before the cards: by keyboard nobody would reach the end of the list.
  await expect(page.getByRole('tab').or(cards(page)).first()).toHaveRole('tab');

  await page.getByRole('button', { name: 'ترتيب' }).click();
  await page.getByRole('radio', { name: 'الأقل أولًا' }).click();
  await page.getByRole('button', { name: 'عرض النتائج' }).click();
  await expect.poll(() => lastSearch(service)).toMatchObject({ sortByCost: 'ASC' });
  await expect(page.getByRole('button', { name: 'ترتيب', pressed: true })).toBeVisible();

  // With a chosen day there is one list for all types, and no switch.
  await page.getByText('غدًا', { exact: true }).click();
  await expect.poll(() => lastSearch(service)).toMatchObject({ startSlot: '1260', endSlot: '1260' });
  expect(await lastSearch(service)).not.toHaveProperty('type');
  await expect(page.getByRole('tab', { name: 'الأطباء' })).toHaveCount(0);

  await cards(page).first().click();
  await expect(cards(page)).toHaveCount(0);
  expect(await service.requests('api/consultants')).toHaveLength(1);
  await page.goBack();
  await expect(cards(page).first()).toBeVisible();
});

test('a guest finds a consultant by name; the search waits until the name is written', async ({
  openApp,
  service,
}) => {
  const page = await openApp();
  await lookAround(page);
  await openList(page);
  const field = page.getByRole('textbox', { name: 'ابحث بالاسم' });
  await field.pressSequentially(' نورة', { delay: 100 });
  await expect(field).toHaveValue('نورة');
  await expect.poll(() => lastSearch(service)).toMatchObject({ text: 'نورة' });
  await expect(cards(page).first()).toContainText('نورة');
  expect(await service.requests('v2.0/api/consultants/search')).toHaveLength(2);

  await field.fill('لا أحد بهذا الاسم');
  await expect(page.getByText('جرّب اسمًا آخر')).toBeVisible();
  await page.getByText('غدًا', { exact: true }).click();
  await expect(page.getByText('جرّب تقليل عوامل التصفية')).toBeVisible();
});

test('a name is searched for from the top, however far the last list was read', async ({
  openApp,
  signIn,
}) => {
  await signIn();
  const page = await openApp();
  await openList(page);
  const first = cards(page).getByText(
    await cards(page)
      .first()
      .innerText()
      .then((text) => text.split('\n')[0]!),
  );
  await page.mouse.move(200, 600);
  const readOn = () =>
    expect(async () => {
      await page.mouse.wheel(0, 1500);
      await expect(first).not.toBeInViewport({ timeout: 100 });
    }).toPass();

  const field = page.getByRole('textbox', { name: 'ابحث بالاسم' });
  await readOn();
  await field.fill('لا أحد بهذا الاسم');
  await expect(page.getByText('جرّب اسمًا آخر')).toBeVisible();
  await field.fill('');
  await expect(first).toBeInViewport();
});

test('consultants show while the insurance service is slow, and stay when the policy comes', async ({
  openApp,
  signIn,
  service,
}) => {
  await service.fail({ path: 'v2.0/api/insurance/waseel/cchi', delayMs: 10_000 });
  await signIn();
  const page = await openApp();
  await openList(page);
  const [first] = await service.requests('v2.0/api/consultants/search');
  expect(first?.query).not.toHaveProperty('cchi');
  await page.getByText('هل يصعب عليك الاختيار؟').scrollIntoViewIfNeeded();
  const tenth = cards(page).nth(9);
  await expect.poll(() => lastSearch(service)).toHaveProperty('cchi');
  await expect(page.getByRole('button', { name: 'التأمين' })).toBeAttached();
  await expect(tenth).toBeInViewport();
});

test('the end of the list brings the next consultants, each page once', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await openList(page);
  await page.mouse.move(200, 600);
  const pages = async () =>
    (await service.requests('v2.0/api/consultants/search')).map(
      ({ query }) => (query as { page: string }).page,
    );
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 1500);
      return pages();
    })
    .toEqual(['1', '2', '3']);
  // The days return when the patient scrolls up, and not when the list moves by itself.
  await expect(page.getByText('غدًا', { exact: true })).not.toBeInViewport();
  await expect(page.getByText('هل يصعب عليك الاختيار؟').first()).toBeAttached();
});

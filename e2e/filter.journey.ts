import { idOf } from '../local-service/records';
import { button, card, expect, tabs, test } from './fixtures';

const SEARCH = 'v2.0/api/consultants/search';

test('feelings and a price narrow the list; what can’t be loaded can be asked for again', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp();
  await button(page, 'ابحث عن مختص').click();
  await service.fail({ path: 'v2.0/api/accepted-language', status: 500, times: 4 });
  await button(page, 'تصفية').click();
  await expect(page.getByText('تعذّر تحميل خيارات التصفية')).toBeVisible();
  await service.reset();
  await button(page, 'حاول مرة أخرى').click();

  // In Arabic the highest price is on the left, so dragging to the right lowers it.
  const highest = page.getByRole('slider', { name: /إلى$/ });
  const { x, y, width, height } = (await highest.boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + 150, y + height / 2, { steps: 5 });
  await page.mouse.up();
  const price = Number(await highest.getAttribute('aria-valuenow'));
  expect(price).toBeLessThan(350);
  expect(price % 10).toBe(0);
  await button(page, 'ما تمر به').click();
  await page.getByRole('checkbox', { name: 'القلق', exact: true }).click();

  const apply = page.getByRole('button', { name: /^تطبيق \(/ });
  await apply.dblclick();
  const wanted = { min_cost: '100', max_cost: String(2 * price), limit: '20' };
  await expect.poll(async () => (await service.requests(SEARCH)).at(-1)?.query).toMatchObject(wanted);
  await expect(page.getByRole('button', { name: /^تصفية/ })).toBeInViewport();
});

test('whoever has no session yet finds one through a clinic and its parts', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('fresh');
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(1).click();
  await button(page, 'Book your session').click();
  await card(page, 'Anxiety and mood clinic').last().click();
  await card(page, 'Anxiety and panic').dblclick();
  await expect(page.locator('[data-fs-element=Consultant_Clicked]:visible').first()).toBeVisible();

  // The filter counts consultants of all types, and the list then shows them all.
  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByRole('button', { name: /^Apply \(/ }).click();
  const subClinics = idOf('clinic', 'Anxiety and panic');
  await expect
    .poll(async () => (await service.requests(SEARCH)).at(-1)?.query)
    .toEqual({ page: '1', limit: '20', subClinics, gender: 'female' });
  await page.goBack();
  await expect(card(page, 'Anxiety and panic')).toBeVisible();
});

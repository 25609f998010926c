import { idOf } from '../local-service/records';
import { button, card, expect, test } from './fixtures';

test('a link leads into a clinic, one of its parts to its consultants, and the way back to another clinic', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ path: `ar/halvio/clinic/${idOf('clinic', 'Anxiety and mood clinic')}` });
  const searches = async () =>
    (await service.requests('v2.0/api/consultants/search')).map(({ query }) => query);
  const back = button(page, 'رجوع').last();

  // The second tap of a hasty finger must not open anything on the next screen.
  await card(page, 'القلق ونوبات الهلع').dblclick();
  await expect(page.getByRole('heading', { name: 'القلق ونوبات الهلع' })).toBeVisible();
  await expect.poll(searches).toMatchObject([{ subClinics: idOf('clinic', 'Anxiety and panic') }]);

  await back.click();
  await expect(card(page, 'الوسواس القهري')).toBeVisible();
  await back.click();
  await card(page, 'عيادة النوم').click();
  await expect(page.getByRole('heading', { name: 'عيادة النوم' })).toBeVisible();
  await expect
    .poll(async () => (await searches()).at(-1))
    .toMatchObject({
      mainClinics: idOf('clinic', 'Sleep clinic'),
    });
});

test('who finds nobody in a clinic’s list is asked a few questions and gets suggestions from that clinic', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const clinic = idOf('clinic', 'Marriage and family clinic');
  const page = await openApp({ path: `ar/halvio/clinic/${clinic}` });
  const help = page.getByText('هل يصعب عليك الاختيار؟').first();
  await expect(page.getByRole('heading', { name: 'عيادة الأسرة والزواج' })).toBeVisible();
  await page.mouse.move(200, 600);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(help).toBeInViewport({ timeout: 300 });
  }).toPass();
  await help.click();

  await page.getByRole('checkbox', { name: 'الاستعداد للزواج' }).click();
  await button(page, 'التالي').click();
  await page.getByRole('radio', { name: 'مختص', exact: true }).click();
  for (const number of [3, 4]) {
    await expect(page.getByRole('heading', { name: `السؤال ${number} من 5` })).toBeVisible();
    await button(page, 'تخطي').click();
  }
  // The clinic has prices of its own.
  await page.getByRole('radio', { name: '250 - 150' }).click();
  await expect(page.getByRole('heading', { name: 'ترشيحاتنا لك' })).toBeVisible();
  await expect
    .poll(async () => (await service.requests('v2.0/api/consultants/flows-a')).map(({ query }) => query))
    .toMatchObject([
      { mainClinics: clinic, gender: 'male', subcategory: idOf('sub-category', 'Preparing for marriage') },
    ]);
});

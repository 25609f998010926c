import { idOf } from '../local-service/records';
import { button, expect, test } from './fixtures';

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
  await button(page, 'القلق ونوبات الهلع').dblclick();
  await expect(page.getByRole('heading', { name: 'القلق ونوبات الهلع' })).toBeVisible();
  await expect.poll(searches).toMatchObject([{ subClinics: idOf('clinic', 'Anxiety and panic') }]);

  await back.click();
  await expect(button(page, 'الوسواس القهري')).toBeVisible();
  await back.click();
  await button(page, 'عيادة النوم').click();
  await expect(page.getByRole('heading', { name: 'عيادة النوم' })).toBeVisible();
  await expect
    .poll(async () => (await searches()).at(-1))
    .toMatchObject({
      mainClinics: idOf('clinic', 'Sleep clinic'),
    });
});

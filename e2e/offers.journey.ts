import { idOf } from '../local-service/records';
import { button, expect, test } from './fixtures';

test('home asks about each session that moves, and lets the patient confirm a held one while it is held', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('waiting');
  const { user } = await service.session('waiting');
  const held = idOf('appointment', 'held');
  const page = await openApp({ lang: 'en' });
  const sheet = page.getByRole('dialog', { name: 'Your session has a new specialist' });
  const view = button(page, 'Meet the new specialist');
  await view.waitFor();
  const first = await sheet.innerText();

  // Another offer comes while the patient reads, and waits until this one has been seen.
  await service.consultant('move', { who: 'waiting', appointmentId: held });
  await view.dblclick();
  await button(page, 'Decide later').click();
  await button(page, 'Back').click();
  await expect(view).toBeVisible();
  expect(await sheet.innerText()).not.toBe(first);

  // A sheet that was closed can be opened again.
  await page.keyboard.press('Escape');
  await expect(view).toHaveCount(0);
  await page.getByRole('button', { name: /^Your session has a new specialist/ }).click();
  await expect(view).toBeVisible();
  await page.keyboard.press('Escape');

  const offer = page.getByRole('button', { name: /^Thank you for your trust/ });
  await offer.click();
  const price = await page
    .getByLabel('Details')
    .getByRole('img', { name: /SAR$/ })
    .getAttribute('aria-label');
  await button(page, 'Continue').click();
  await expect(page.getByRole('button', { name: /^Pay / })).toContainText(price!.replace(' SAR', ''));
  await button(page, 'Back').click();
  await service.realtime.set(`delegated-appointments/${user.id}/${held}/expiresAt`, Date.now() + 2000);
  await expect(offer).toHaveCount(0);
});

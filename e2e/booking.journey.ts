import { idOf } from '../local-service/records';
import { button, expect, test } from './fixtures';

test('a guest chooses a session, signs in at the last step, and chooses again when the time is taken', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ lang: 'en', path: `ar/consultants/${idOf('consultant', 2)}` });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();

  await button(page, 'Book now').click();
  const sheet = page.getByRole('dialog', { name: 'Choose a day and time' });
  await page.getByRole('radio', { name: '60 minutes' }).click();
  await page.getByRole('radio', { name: '2 Sessions' }).click();
  // The second tap of a hasty finger must not take the first free time to checkout.
  await button(page, 'Next').dblclick();
  const times = sheet.getByRole('radiogroup', { name: 'Free times' }).getByRole('radio');
  await times.nth(1).click();
  const time = await times.nth(1).textContent();
  await button(page, 'Next').click();

  await button(page, 'Sign in with e-mail').click();
  const email = page.getByRole('textbox', { name: 'E-mail' });
  // The page takes the focus when it comes into view.
  await expect(email).toBeFocused();
  await email.fill('noura@example.com');
  await page.getByLabel('Password', { exact: true }).fill('a-calm-day');
  await page.keyboard.press('Enter');

  await service.fail({
    method: 'POST',
    path: 'api/appointments-v3',
    status: 409,
    body: { message: 'Taken' },
    times: 1,
  });
  await page.getByRole('button', { name: /^Pay / }).click();
  await button(page, 'Choose another time').click();
  await expect(times.nth(1)).toHaveText(time!);
  await expect(sheet.getByRole('radio', { name: '60 minutes', checked: true })).toBeVisible();
  await times.first().click();
  await button(page, 'Next').click();
  await page.getByRole('button', { name: /^Pay / }).click();

  await expect.poll(() => service.requests('api/appointments-v3')).toHaveLength(2);
  const [taken, booked] = (await service.requests('api/appointments-v3')).map(
    ({ body }) => body as { slot: number },
  );
  expect(booked).toMatchObject({ duration: 60, packageId: idOf('package', 2) });
  expect(booked!.slot).not.toBe(taken!.slot);
});

import { idOf } from '../local-service/records';
import { button, expect, signInByEmail, tabs, test } from './fixtures';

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

  await signInByEmail(page);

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

test('an insured patient needn’t wait for the insurer, and pays a share once it has answered', async ({
  openApp,
  signIn,
  service,
  page,
}) => {
  await signIn();
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/eligibility-check?*', async (route) => {
    await answered;
    await route.continue();
  });
  await openApp({ lang: 'en', path: `ar/consultants/${idOf('consultant', 14)}` });
  const bookNow = button(page, 'Book now');
  const withInsurance = page.getByRole('radio', { name: /^with insurance/ });
  await bookNow.click();
  await expect(withInsurance).toBeDisabled();
  await page.getByRole('radio', { name: /^without insurance/ }).click();
  await expect(bookNow.last()).toBeEnabled();

  answer();
  await withInsurance.click();
  await bookNow.last().click();
  await expect(page.getByRole('radio', { name: /minutes$/ })).toHaveText(['15 minutes']);
  await button(page, 'Next').click();
  await page.getByRole('switch').first().click();
  await page.getByRole('button', { name: /^Pay / }).click();
  await expect.poll(() => service.requests('api/appointments-v3')).toHaveLength(1);
  const [booked] = await service.requests('api/appointments-v3');
  expect(booked!.body).toMatchObject({ duration: 15, coveredByInsurance: true });
});

test('who books again after a son’s session books for him, without an insurance that covers the mother alone', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await expect(tabs(page).first()).toBeVisible();
  const appointmentId = idOf('appointment', 'son, first');
  await expect(async () => {
    await service.consultant('write', { appointmentId, message: 'مساء الخير' });
    await page.getByText('رسالة جديدة').first().click({ timeout: 3000 });
  }).toPass();
  await button(page, 'Book again').click();
  await button(page, 'Book now').click();
  await expect(page.getByRole('dialog', { name: 'Book a session' })).toBeVisible();
  await button(page, 'Next').click();
  await page.getByRole('radiogroup', { name: 'Free times' }).getByRole('radio').nth(1).click();
  await button(page, 'Next').click();
  await page.getByRole('button', { name: /^Pay / }).click();
  await expect.poll(() => service.requests('api/appointments-v3')).toHaveLength(1);
  const [booked] = await service.requests('api/appointments-v3');
  expect(booked!.body).toMatchObject({ familyMember: idOf('family member', 'son') });
});

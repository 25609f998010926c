import { button, expect, tabs, test } from './fixtures';

const CHECKOUT = 'api/appointments-v3';

test('a patient links one of two memberships and pays only a share of a session', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('twoMemberships');
  const page = await openApp({ lang: 'en' });
  await tabs(page).last().click();
  await page.getByRole('tab', { name: 'Health tracker' }).click();
  await page
    .getByRole('button', { name: /^Health insurance/ })
    .first()
    .click();
  await button(page, 'Link my insurance').click();
  await button(page, 'Continue').click();
  await page.getByRole('radio', { name: 'Widowed' }).click();
  await button(page, 'Choose your occupation, Occupation').click();
  await button(page, 'Choose').click();
  await button(page, 'Link the policy').dblclick();
  await page.getByRole('radio', { name: '31048276' }).click();
  await button(page, 'Verify').click();
  await expect(page.getByText('Your insurance is linked')).toBeVisible();
  await button(page, 'Continue').click();
  await expect(page.getByText('31048276')).toBeVisible();

  await button(page, 'Book an instant session').click();
  await button(page, 'Confirm').click();
  await page.getByRole('radio', { name: /^Psychological session/ }).click();
  await button(page, 'Book now').click();
  await page.getByRole('textbox', { name: 'What do you need help with?' }).fill('I worry a lot');
  await button(page, 'Choose from the list, What fits best?').click();
  await page.getByRole('radio', { name: 'Lasting worry' }).click();
  await page.getByRole('textbox', { name: 'How long has it lasted?' }).fill('3');
  await button(page, 'Send').dblclick();
  const pay = page.getByRole('button', { name: /^Pay / });
  await expect(pay).toBeVisible();
  // On the way back, everything is still filled in.
  await page.goBack();
  await expect(page.getByRole('textbox', { name: 'What do you need help with?' })).toHaveValue(
    'I worry a lot',
  );
  await button(page, 'Send').click();
  await pay.click();
  await expect.poll(() => service.requests(CHECKOUT)).toHaveLength(1);
  expect((await service.requests(CHECKOUT))[0]!.body).toMatchObject({
    coveredByInsurance: true,
    insuranceData: { chiefComplain: 'I worry a lot', dob: '1987-10-03' },
  });
});

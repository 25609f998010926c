import { button, card, expect, goOffline, signInByEmail, tabs, test } from './fixtures';

test('a guest asks for somebody to talk to now, signs in to pay, and waits until a specialist comes', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ lang: 'en' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await card(page, 'Book an instant session').click();
  const feelings = page.getByRole('checkbox');
  const chosen = page.getByRole('checkbox', { checked: true });
  const back = button(page, 'Back').last();

  await page.getByRole('radio', { name: /^General physician/ }).click();
  // The second tap of a hasty finger must not book what nobody has filled in.
  await button(page, 'Continue').dblclick();
  await feelings.first().click();
  await back.click();
  await page.getByRole('radio', { name: /^Psychological session/ }).click();
  await button(page, 'Continue').click();
  await expect(button(page, 'Continue')).toBeDisabled();
  await page.getByRole('radio', { name: /^Psychologist/ }).click();
  await button(page, 'Continue').click();
  // Symptoms for a physician are no feelings.
  await expect(feelings).toHaveCount(10);
  await expect(chosen).toHaveCount(0);
  for (const at of [3, 0, 1]) await feelings.nth(at).click();
  await expect(feelings.nth(2)).toBeDisabled();
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByRole('textbox').fill('I sleep badly.');
  await button(page, 'Book now').click();

  await signInByEmail(page);
  const pay = page.getByRole('button', { name: /^Pay / });
  await expect(pay).toBeVisible();
  await back.click();
  await expect(chosen).toHaveCount(3);
  // Loading the page again takes nothing away either.
  await page.reload();
  await card(page, 'Book an instant session').click();
  await expect(chosen).toHaveCount(3);
  await button(page, 'Book now').click();
  await page.getByRole('switch').first().click();
  await pay.click();

  const search = page.getByRole('dialog', { name: 'We’re finding you a specialist' });
  await expect(search).toBeVisible();
  await expect(search.getByRole('img', { name: 'Done' })).toHaveCount(0);
  const [sent] = await service.requests('api/appointments-v3');
  expect(sent!.body).toMatchObject({
    instantType: 'PSYCHOLOGICAL-WITH-SPECIALIST',
    consultantGender: 'female',
    feelings: { length: 3 },
    instantAppointmentText: 'I sleep badly.',
  });
  // The session opens above the search, which closes behind it.
  await service.consultant('take');
  await expect(search).toBeHidden();
  await back.click();
  await expect(tabs(page).nth(1)).toHaveAttribute('aria-selected', 'true');
});

test('whoever waits in vain reads it in the list of sessions, and whom to call without a connection', async ({
  page,
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  // The code of each page is fetched ahead, but on a slow machine that takes its time.
  const hasDetails = page.waitForEvent('requestfinished', {
    predicate: (request) => request.url().includes('/AppointmentDetailsScreen-'),
    timeout: 0,
  });
  await openApp({ lang: 'en' });
  const sessions = tabs(page).nth(1);
  async function askForSomebody() {
    await tabs(page).first().click();
    await card(page, 'Book an instant session').click();
    await page.getByRole('radio', { name: /^Psychological session/ }).click();
    await button(page, 'Continue').click();
    await page.getByRole('radio', { name: /^Psychologist/ }).click();
    await button(page, 'Continue').click();
    await page.getByRole('checkbox').first().click();
    await page.getByRole('radio', { name: 'Female' }).click();
    await button(page, 'Book now').click();
    await page.getByRole('switch').first().click();
    await page.getByRole('button', { name: /^Pay / }).click();
    await button(page, 'Sessions').click();
    await expect(sessions).toHaveAttribute('aria-selected', 'true');
  }
  await askForSomebody();
  const waiting = page.getByText('Waiting for a specialist').filter({ visible: true });
  await expect(waiting).toBeVisible();
  await service.consultant('nobody', { who: 'later' });
  const news = page.getByText('No specialist could take your session').filter({ visible: true });
  await expect(news).toBeVisible();
  await expect(waiting).toHaveCount(0);

  await hasDetails;
  await goOffline(page);
  await button(page, 'See details').click();
  await expect(page.getByRole('button', { name: /997$/ })).toBeVisible();
  await page.context().setOffline(false);
  await page.goBack();
  await expect(news).toHaveCount(0);
  // The second search leads to the list as well.
  await askForSomebody();
});

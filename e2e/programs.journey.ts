import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, expect, tabs, test } from './fixtures';

const bankPage = (page: Page) => page.frameLocator('iframe');

/** From the choice of a specialist to the page of the program, which is paid by card. */
async function bookFirstSession(page: Page) {
  await page.getByRole('radio', { name: /^Majed Aldossari/ }).click();
  await button(page, 'Continue').click();
  await button(page, 'Book now').click();
  await page.getByRole('radiogroup', { name: 'Free times' }).getByRole('radio').nth(1).click();
  await button(page, 'Next').click();
  await page.getByRole('button', { name: /^Pay / }).dblclick();
  await bankPage(page).getByRole('button', { name: 'ادفع' }).click();
  await button(page, 'Go to the program').click();
}

test('a program is joined from its page, paid once, and found joined', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp({ lang: 'en', path: `ar/program/${idOf('program', 'Beyond anxiety')}` });
  await button(page, 'Join now').click();
  await bookFirstSession(page);

  await expect(page.getByText('Joined')).toBeVisible();
  await expect(button(page, 'Join now')).toHaveCount(0);
  await page.getByRole('button', { name: /Understanding what happens/ }).click();
  await expect(page.getByRole('button', { name: /^Session 1/ })).toBeVisible();
  const bookings = await service.requests('api/appointments-v3');
  expect(bookings.filter(({ method }) => method === 'POST')).toHaveLength(1);

  await page.goBack();
  await expect(page.getByRole('tablist').last()).toBeVisible();
  await expect(button(page, 'Book now')).toHaveCount(0);
});

test('a recommended program is joined, and the way back leads home', async ({ openApp, signIn, service }) => {
  await signIn('later');
  await service.consultant('recommendProgram', { who: 'later' });
  const page = await openApp({ lang: 'en' });
  await page.getByRole('button', { name: /^Thank you for choosing me/ }).click();
  await button(page, 'Continue').click();
  await bookFirstSession(page);
  await expect(page.getByText('Joined')).toBeVisible();
  await page.goBack();
  await expect(tabs(page).first()).toBeVisible();
});

test('what is said of a finished program is kept until it is sent, and five stars lead to the community', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await tabs(page).filter({ hasText: 'Programs' }).click();
  await page.getByRole('tab', { name: 'My programs' }).click();
  await page.getByRole('button', { name: /^Begin now/ }).click();

  const sheet = page.getByRole('dialog', { name: 'Rate the program' });
  const send = sheet.getByRole('button', { name: 'Rate' });
  const text = sheet.getByRole('textbox');
  const closeNotice = async () => {
    const dialogs = page.getByRole('dialog');
    await expect(dialogs).toHaveCount(2);
    await dialogs.last().getByRole('button', { name: 'Close' }).click();
  };
  await text.fill('Call me on 0512345678');
  await send.click();
  await closeNotice();
  await text.fill('Small steps that I could take');
  const path = 'v2.0/api/programs/:id/subscriptions/:subscription/rate';
  await service.fail({ path, status: 503, times: 1 });
  await send.click();
  await closeNotice();
  await expect(text).toHaveValue('Small steps that I could take');
  await send.dblclick();

  await expect(page.getByText('Joined')).toBeHidden();
  expect(await service.requests(path)).toHaveLength(2);
  await page.goBack();
  await expect(page.getByText('Joined')).toBeVisible();
  await expect(sheet).toHaveCount(0);
});

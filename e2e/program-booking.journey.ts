import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, card, expect, scrollHomeTo, test } from './fixtures';

const BOOKING = 'api/appointments-v3';
const times = (page: Page) =>
  page.getByRole('radiogroup', { name: 'Free times' }).filter({ visible: true }).getByRole('radio');
const payButton = (page: Page) => page.getByRole('button', { name: /^Pay / });

test('a program is joined at its present price, at another time when the first one is taken', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('family');
  const programId = idOf('program', 'Quiet sleep');
  const page = await openApp({ lang: 'en', path: `ar/programs/${programId}` });
  await button(page, 'Join now').click();

  const search = page.getByRole('textbox', { name: 'Search by name' });
  const specialists = page.getByRole('radio');
  await expect(specialists.nth(1)).toBeVisible();
  const count = await specialists.count();
  await search.fill('zz');
  await expect(page.getByText('Nobody found')).toBeVisible();
  await search.fill('');
  await expect(specialists).toHaveCount(count);
  await specialists.first().click();
  await button(page, 'Continue').click();

  await button(page, 'Book now').click();
  await times(page).nth(1).click();
  const record = { _id: programId, name: 'Quiet sleep', price: 333, duration: 45, mileStone: [] };
  await service.fail({ path: 'v2.0/api/programs/:id', status: 200, body: record });
  await button(page, 'Next').click();
  await expect(payButton(page)).toContainText('382.95');

  await service.fail({ method: 'POST', path: BOOKING, status: 409, body: { message: 'Taken' }, times: 1 });
  await payButton(page).click();
  await button(page, 'Choose another time').click();
  await times(page).first().click();
  await button(page, 'Next').click();
  await payButton(page).click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();

  await button(page, 'Go to the program').click();
  await expect(page.getByText('Joined', { exact: true })).toBeVisible();
  const [, booked] = await service.requests(BOOKING);
  expect(booked!.body).toMatchObject({ programId, duration: 45, type: 'scheduled' });
  await page.goBack();
  await expect(button(page, 'Continue')).toBeHidden();
});

test('a free session is booked once, whatever becomes of the reply', async ({ openApp, signIn, service }) => {
  await signIn('fresh');
  const page = await openApp({ lang: 'en' });
  // The offer of a membership comes up by itself.
  const later = button(page, 'Don’t ask again');
  await page.addLocatorHandler(later, () => later.click());
  const option = card(page, 'Your first session, free');
  await scrollHomeTo(page, option);
  await option.click();
  await page.getByRole('radio').first().click();
  await button(page, 'Continue').click();

  async function book(time: number) {
    await button(page, 'Book now').click();
    await page
      .getByRole('radio', { name: /minutes$/ })
      .first()
      .click();
    await button(page, 'Next').click();
    await times(page).nth(time).click();
    await button(page, 'Next').click();
    await button(page, 'Confirm').dblclick();
  }
  await service.fail({ method: 'POST', path: BOOKING, status: 502, times: 1 });
  await book(1);
  await expect(page.getByText(/can’t say whether this went through/)).toBeVisible();
  // The sheets below slide away.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await button(page, 'Close').click();

  await book(2);
  await expect(page.getByText('Session number')).toBeVisible();
  const sent = await service.requests(BOOKING);
  expect(sent).toHaveLength(2);
  expect(sent[1]!.body).toMatchObject({ isFreeScheduled: true, paymentMethod: 'halvioWallet' });
  expect(sent[1]!.body).not.toHaveProperty('companyId');
});

test('an employee books a session that the company pays for', async ({ openApp, signIn, service }) => {
  await signIn('fresh');
  const companyId = idOf('company', 'Nakhla Foods');
  const page = await openApp({ lang: 'en', path: `ar/halvio-business/employee-of-${companyId}` });
  await card(page, 'Majed Aldossari').click();
  await button(page, 'Book now').click();
  // The company's plan pays for half an hour, so there is nothing to choose but the time.
  await times(page).nth(1).click();
  await button(page, 'Next').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Session number')).toBeVisible();
  const [booked] = await service.requests(BOOKING);
  expect(booked!.body).toMatchObject({ companyId, duration: 30, type: 'scheduled' });
  expect(booked!.body).not.toHaveProperty('isFreeScheduled');
});

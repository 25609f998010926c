import { type Page } from '@playwright/test';
import { button, expect, goOffline, test } from './fixtures';

test.use({ geolocation: { latitude: 21.5433, longitude: 39.1728 }, permissions: ['geolocation'] });

const ORDER = 'v2.0/api/medication-dispensing/place-order';

async function openPrescriptions(page: Page) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('tab', { name: 'Health tracker' }).click();
  await page.getByRole('button', { name: /^Prescriptions/ }).click();
}

/** Opens the nearest branches for a prescription, as a patient who has never said who they are. */
async function chooseMedicine(page: Page) {
  await openPrescriptions(page);
  await page.getByRole('button', { name: /^Download/ }).click();
  await button(page, 'Verify').click();
  const sheet = page.getByRole('dialog');
  const next = sheet.getByRole('button', { name: 'Continue' });
  await next.click();
  await sheet.getByLabel('Identity number').fill('1087654321');
  await next.click();
  await sheet.getByRole('option', { name: '1991' }).click();
  await next.click();
  await sheet.getByRole('button', { name: /^Durezar Pharmacy/ }).click();
  await sheet.getByRole('textbox', { name: 'Name' }).fill('Noura Alqahtani');
  await sheet.getByRole('checkbox').click();
  await button(page, 'Confirm').click();
  await button(page, 'Choose a branch').click();
  await page
    .getByRole('button', { name: /^Jeddah - / })
    .first()
    .click();
}

test('a medicine is ordered once, though the reply gets lost, and is found again', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await chooseMedicine(page);
  let letGo = () => {};
  const isLetGo = new Promise<void>((resolve) => (letGo = resolve));
  await page.route(`**/${ORDER}`, async (route) => {
    await route.fetch();
    await isLetGo;
    await route.abort();
  });
  await button(page, 'Order here').click();
  // A slow pharmacy holds nobody up, and nobody can order twice meanwhile.
  await page.keyboard.press('Escape');
  await page
    .getByRole('button', { name: /^Jeddah - / })
    .first()
    .click();
  await expect(page.getByRole('button', { name: 'Order here', disabled: true })).toBeVisible();
  await page.keyboard.press('Escape');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  letGo();
  await expect(page.getByText('Your medicine is ordered')).toBeVisible();
  const [sent, ...further] = await service.requests(ORDER);
  expect(further).toEqual([]);
  expect(sent!.body).toMatchObject({
    orderData: { customerName: 'Noura Alqahtani', customerPhone: '0512345678', deliveryType: 'P' },
  });

  await button(page, 'Go to home').click();
  await openPrescriptions(page);
  await expect(page.getByText('Pending')).toBeVisible();
  await page
    .getByRole('button', { name: /^See details/ })
    .first()
    .click();
  await expect(
    page.getByRole('dialog').getByText(/Your prescription is at the branch: .*(Safa|Rawdah)/),
  ).toBeVisible();
});

test('nothing is sent while the prescription can’t be read', async ({
  openApp,
  signIn,
  service,
  context,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await chooseMedicine(page);
  await goOffline(page);
  await button(page, 'Order here').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Close').last().click();
  await context.setOffline(false);
  expect(await service.requests(ORDER)).toEqual([]);
  await button(page, 'Order here').click();
  await expect(page.getByText('Your medicine is ordered')).toBeVisible();
});

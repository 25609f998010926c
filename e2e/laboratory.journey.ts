import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { button, expect, signInByEmail, test } from './fixtures';

const payButton = (page: Page) => page.locator('[data-fs-element=Payment_Button_Clicked]');

/** From the choice of a branch to the payment. */
async function chooseWhere(page: Page, mobile?: string) {
  await page.getByRole('button', { name: 'City' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Jeddah' }).click();
  await page.getByRole('button', { name: 'Address' }).click();
  await page.getByRole('dialog').getByRole('button').filter({ hasText: /\w/ }).nth(1).click();
  await button(page, 'Confirm').click();
  const details = page.getByRole('dialog');
  await details.getByRole('textbox', { name: 'Name' }).fill('Sultan Aldosari');
  await details.getByRole('textbox', { name: 'Identity number' }).fill('1098765432');
  // For a signed-in patient it is filled in already.
  if (mobile) await details.getByRole('textbox', { name: 'Mobile number' }).fill(mobile);
  await details.getByRole('checkbox').first().check();
  await details.getByRole('button', { name: 'Confirm' }).click();
}

test('tests that a consultant asks for are chosen, paid once, and their results saved', async ({
  openApp,
  signIn,
  service,
}) => {
  await service.consultant('orderTests', { who: 'later' });
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  await page.getByRole('button', { name: 'Your specialist asks for laboratory tests' }).click();
  await button(page, 'Start now').click();
  const tests = page.getByRole('dialog', { name: 'Your laboratory tests' });
  await expect(button(page, 'Continue')).toBeDisabled();
  await tests.getByRole('checkbox', { name: 'Thyroid function' }).check();
  await tests.getByRole('button', { name: 'Continue' }).click();
  await chooseWhere(page);
  await payButton(page).click();
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay' }).click();
  await button(page, 'Go to my tests').click();
  await expect(page.getByRole('button', { name: 'Waiting for the result' })).toBeDisabled();

  await service.consultant('examine', { who: 'later' });
  await button(page, 'Refresh').first().press('Enter');
  await page.getByRole('button', { name: 'See details' }).click();
  // Only the chosen tests have a result.
  await expect(page.getByRole('dialog').getByText('Vitamin D')).toBeHidden();
  await page.getByRole('button', { name: 'Show the result' }).click();
  const saving = page.waitForEvent('download');
  await button(page, 'Download').click();
  expect((await saving).suggestedFilename()).toBe(
    `ziriduTest-${idOf('laboratory test', 'Thyroid function')}.pdf`,
  );
});

test('an order is cancelled once; a failure leaves it as it was, and a lost reply is no failure', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('running');
  const page = await openApp({ lang: 'en' });
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('tab', { name: 'Health tracker' }).click();
  await page.getByRole('button', { name: 'Laboratory tests' }).click();
  const order = page.getByText('Depression package');
  const menu = page.getByRole('button', { name: 'What you can do with this order' });
  const askToCancel = async (reason: string) => {
    await menu.click();
    await page.getByRole('menuitem', { name: 'Cancel the order' }).click();
    const why = page.getByRole('textbox', { name: 'Why are you cancelling?' });
    await expect(why).toHaveValue('');
    await why.fill(reason);
    await button(page, 'Cancel the order').dblclick();
  };

  await service.fail({ path: 'v2.0/api/ziridu/orders/:id', method: 'DELETE', status: 500, times: 1 });
  await askToCancel('I travel');
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await button(page, 'Close').last().click();
  await expect(order).toBeVisible();

  await page.route('**/ziridu/orders/*', async (route) => {
    if (route.request().method() !== 'DELETE') return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await askToCancel('');
  await expect(order).toBeHidden();
  await expect(page.getByRole('dialog', { name: 'Your order is cancelled' })).toBeVisible();
  await button(page, 'Close').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  const sent = (await service.requests('v2.0/api/ziridu/orders/:id')).filter(
    ({ method }) => method === 'DELETE',
  );
  expect(sent.map(({ body }) => body)).toEqual([{ reason: 'I travel' }, { reason: '' }]);
});

test('a guest orders a package and signs in right before paying', async ({ openApp, service }) => {
  const page = await openApp({ lang: 'en', path: 'ar/halvio/ziridu' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await page.getByRole('button', { name: /^Anxiety package/ }).click();
  await page.getByRole('button', { name: 'Thyroid function' }).click();
  await expect(page.getByText('A slow or an overactive thyroid')).toBeVisible();
  await button(page, 'Order it').click();
  await chooseWhere(page, '0512345678');
  await signInByEmail(page);
  await expect(payButton(page)).toBeVisible();
  expect(await service.requests('api/ziridu/orders')).toEqual([]);
});

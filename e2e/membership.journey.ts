import { button, card, expect, signInByEmail, tabs, test } from './fixtures';

test('a guest is offered the membership after half a minute, and buys no second one', async ({
  openApp,
  page,
  service,
}) => {
  await page.clock.install();
  await openApp({ lang: 'en' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await expect(tabs(page).first()).toBeVisible();
  const accept = button(page, 'Try it now');
  await expect(async () => {
    await page.clock.fastForward(31_000);
    await expect(accept).toBeVisible({ timeout: 2000 });
  }).toPass();
  await accept.click();

  const plans = page.getByRole('slider', { name: 'Membership plan' });
  await plans.press('ArrowRight');
  await expect(page.getByText('15% discount on Programs & Sessions')).toBeVisible();
  await button(page, 'Start now').click();
  const pay = page.getByRole('button', { name: /^Pay / });
  await expect(pay).toContainText('171.35');

  const plan = { type: 'GOLD', sessions: 2, price: { newPrice: 299 } };
  await service.fail({
    path: 'api/halvio-plus/usage',
    status: 200,
    body: { subscriptionId: { plan } },
  });
  await pay.click();
  await signInByEmail(page);
  await pay.click();
  await expect(button(page, 'End my membership')).toBeVisible();
  const sent = await service.requests('api/halvio-plus');
  expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(0);
});

test('a member who ends the membership finds the plans in its place', async ({ openApp, signIn }) => {
  await signIn('member');
  const page = await openApp({ lang: 'en' });
  await tabs(page).last().click();
  await card(page, 'Halvio Plus').click();
  await button(page, 'End my membership').dblclick();
  await expect(button(page, 'End my membership')).toHaveCount(0);
  await card(page, 'Halvio Plus').click();
  await expect(page.getByRole('slider', { name: 'Membership plan' })).toBeVisible();
});

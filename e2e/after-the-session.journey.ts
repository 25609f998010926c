import { button, expect, tabs, test } from './fixtures';

test('a session is rated from its card, which then asks no more, and five stars lead to the community', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(1).click();
  await page.getByRole('tab', { name: 'Past' }).click();
  await button(page, 'Rate').click();

  const sheet = page.getByRole('dialog', { name: 'Rate the session' });
  const send = sheet.getByRole('button', { name: 'Rate' });
  const text = sheet.getByRole('textbox');
  await text.fill('A calm hour on a hard day');
  const path = 'api/rates/rate-consultant';
  await service.fail({ path, status: 503, times: 1 });
  await send.dblclick();
  const dialogs = page.getByRole('dialog');
  // The sheet has a button of that name too.
  await expect(dialogs).toHaveCount(2);
  await dialogs.last().getByRole('button', { name: 'Close' }).click();
  await expect(text).toHaveValue('A calm hour on a hard day');
  await send.dblclick();

  await expect(page.getByText('Your story may help somebody')).toBeVisible();
  expect(await service.requests(path)).toHaveLength(2);
  await page.goBack();
  await expect(button(page, 'Chat').first()).toBeVisible();
  await expect(button(page, 'Rate')).toHaveCount(0);
});

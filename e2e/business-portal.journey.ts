import { button, card, expect, scrollHomeTo, test } from './fixtures';

test('a relative joins with a family code by way of the home, and the same banner then leads to the specialists', async ({
  openApp,
  signIn,
}) => {
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  const banner = card(page, 'Do you work for a company');
  await scrollHomeTo(page, banner);
  await banner.click();
  await expect(page.getByRole('heading', { name: 'Halvio Business' })).toBeVisible();
  await button(page, 'Nakhla Foods').click();
  await button(page, 'Continue').click();
  await page.getByRole('radio', { name: 'Company code' }).click();
  await button(page, 'Continue').click();
  const code = page.getByRole('textbox', { name: 'Company code' });
  await code.fill('NAK-٤٨٢٣');
  await button(page, 'Verify').click();
  await page.getByText(/^Welcome .* to Nakhla Foods$/).waitFor();
  await button(page, 'Continue').click();
  const specialists = page.getByPlaceholder('Search by name');
  await expect(specialists).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.goBack();
  await scrollHomeTo(page, banner);
  await banner.click();
  await expect(specialists).toBeVisible();
});

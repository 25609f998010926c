import { button, expect, test } from './fixtures';

test('each payment gives its own invoice', async ({ openApp, signIn }) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Payments and invoices').click();
  const save = async (payment: RegExp) => {
    await page.getByRole('button', { name: payment }).first().click();
    const file = page.waitForEvent('download');
    await button(page, 'Download').dblclick();
    await expect(page.getByText('Saved.')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('dialog')).toBeHidden();
    return (await file).suggestedFilename();
  };
  expect(await save(/Halvio Plus.*View invoice/)).toMatch(/^halvioPlus-\w+\.pdf$/);
  expect(await save(/Session.*View invoice/)).toMatch(/^appointment-\w+\.pdf$/);
});

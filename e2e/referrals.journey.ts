/*
 * Checks that both buttons of the invitation put the code on the clipboard, and reads it back
 * through the page's own clipboard.
 */
import { button, expect, scrollHomeTo, test } from './fixtures';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

test('a code is copied, and invites friends where the browser can’t share', async ({ openApp, signIn }) => {
  await signIn('member');
  const page = await openApp({ lang: 'en' });
  const invitation = page.getByRole('button', { name: /invite/i }).last();
  await scrollHomeTo(page, invitation);
  await invitation.click();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  await button(page, 'Copy the code NOURA20').click();
  // The label appears once the copy is made, so waiting for it keeps the read from coming too
  // early.
  await expect(page.getByText('Copied')).toBeVisible();
  expect(await copied()).toBe('NOURA20');
  await button(page, 'Invite now').click();
  await expect(button(page, 'Copied')).toBeVisible();
  expect(await copied()).toMatch(/NOURA20.* 20 riyals/);
  for (const figure of ['40 SAR', '100 SAR', '5 SAR', '2 SAR']) {
    await expect(page.getByRole('img', { name: figure, exact: true })).toBeVisible();
  }
});

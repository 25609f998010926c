/*
 * Follows a guest from the intro to a specialist's profile, where a like leads to the sign-in and
 * a question can be sent afterwards. What the guest did before signing in must still count: the
 * like and the chosen stars.
 */
import { button, expect, signInByEmail, test } from './fixtures';

test('a guest reads what others say, likes it once signed in, and asks a question', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ lang: 'en' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await button(page, 'Find a specialist').click();
  await page.locator('[data-fs-element=Consultant_Clicked]:visible').first().click();

  await button(page, '3 of 5 stars').click();
  await page.getByRole('button', { name: 'Sort: Newest' }).click();
  await page.getByRole('menuitem', { name: 'Most liked' }).click();
  // The locator is looked up anew at each use, so after the sign-in it finds the first review of
  // the list as it is then.
  const like = page.getByRole('button', { name: /^Like/ }).first();
  await like.click();
  await signInByEmail(page);
  await expect(like).toHaveAttribute('aria-pressed', 'true');
  // The tap from before the sign-in must reach the service exactly once.
  await expect.poll(() => service.requests('api/rates/like')).toHaveLength(1);
  // The choice from before the sign-in still holds.
  await expect(button(page, '3 of 5 stars')).toHaveAttribute('aria-pressed', 'true');

  // Steps up from the heading to its parent, so that "See all" is the one of this section.
  const questions = page.getByRole('heading', { name: 'Questions and answers' }).locator('..');
  await questions.getByRole('button', { name: 'See all' }).click();
  await button(page, 'Ask the specialist').click();
  await page.getByRole('textbox', { name: 'Your question' }).fill('Is a short session enough?');
  await button(page, 'Send').click();
  await expect(page.getByText('Your question was sent')).toBeVisible();
  await button(page, 'Finish').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

import { type Page } from '@playwright/test';
import { button, expect, signInByEmail, tabs, test } from './fixtures';

/** Right after the start the app doesn't know yet that the patient is a member, and lets them in once it does. */
async function openCommunity(page: Page) {
  const tab = tabs(page).nth(2);
  await tab.click();
  await expect(tab).toHaveAttribute('aria-selected', 'true');
}

test('what a member writes stands in the feed, and others answer it', async ({
  service,
  signIn,
  openApp,
}) => {
  await signIn();
  await service.fail({ path: 'v2.0/api/community-users', delayMs: 2000, times: 1 });
  const page = await openApp({ lang: 'en' });
  await openCommunity(page);
  await button(page, 'Write a post').click();
  await page.getByRole('radio', { name: 'A thought' }).click();
  await page.getByRole('textbox').last().fill('The sea was quiet today.');
  await button(page, 'Choose a topic').click();
  await page.getByRole('radio', { name: 'Sleep' }).click();
  await button(page, 'Post').click();

  // Searched within the screens, since the sheet that closes and a notice have the same texts.
  const screens = page.locator('#screens');
  await expect(screens.getByText('The sea was quiet today.')).toBeInViewport();
  await service.consultant('commentOnPost', { who: 'running' });
  await button(page, 'Your post')
    .first()
    .click({ position: { x: 200, y: 8 } });
  await expect(screens.getByText('شكرًا لأنك كتبت. لست وحدك.')).toBeVisible();
  // Another comment comes while the patient is reading.
  await service.consultant('commentOnPost', { who: 'running', text: 'And the gulls?' });
  await expect(screens.getByText('And the gulls?')).toBeVisible();
});

test('a reaction shows at once, and those of others come while one reads', async ({
  service,
  signIn,
  openApp,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openCommunity(page);
  // The second post has one reaction already.
  const heart = page.getByRole('button', { name: /^🤍/ }).first();
  await heart.click();
  await expect(heart).toHaveText('🤍2');
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  await expect.poll(() => service.requests('v2.0/api/community-posts/:id/reactions/bulk')).toHaveLength(1);

  const [sent] = await service.requests('v2.0/api/community-posts/:id/reactions/bulk');
  const postId = sent!.path.split('/').at(-3)!;
  await service.consultant('reactToPost', { who: 'running', postId, reaction: '💪' });
  await expect(page.getByRole('button', { name: /^💪/ }).first()).toHaveText('💪1');

  await button(page, 'React with another emoji').first().click();
  await page.getByRole('textbox', { name: 'Search' }).fill('melting');
  await page.getByRole('button', { name: '🫠', exact: true }).click();
  await expect(page.getByRole('button', { name: /^🫠/ }).first()).toHaveText('🫠1');
});

test('a comment under a long conversation is in sight once it is sent', async ({ signIn, openApp }) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await openCommunity(page);
  await button(page, '13 comments').first().click();
  await page.getByRole('textbox', { name: 'Write a comment' }).fill('I feel the same.');
  await button(page, 'Send').click();
  await expect(page.locator('#screens').getByText('I feel the same.')).toBeInViewport();
  await expect(page.getByRole('textbox', { name: 'Write a comment' })).toHaveValue('');
});

test('a guest comes by a link, and the comment goes out after the sign-in', async ({ openApp, service }) => {
  const page = await openApp({ lang: 'en', path: 'ar/halvio/community/all' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await button(page, '13 comments').first().click();
  await page.getByRole('textbox', { name: 'Write a comment' }).fill('I know this well.');
  await button(page, 'Send').click();
  await signInByEmail(page);
  await expect.poll(() => service.requests('v2.0/api/community-comments')).toHaveLength(1);
  await expect(page.getByRole('textbox', { name: 'Write a comment' })).toHaveValue('');
  await expect(page.locator('#screens').getByText('I know this well.')).toBeInViewport();
});

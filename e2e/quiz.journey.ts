import { type Page } from '@playwright/test';
import { button, card, expect, goOffline, tabs, test } from './fixtures';

/** Opens the first exercise of a joined program from the menu. */
async function openQuiz(page: Page) {
  await tabs(page).last().click();
  await page.getByRole('tab', { name: 'Health tracker' }).click();
  await button(page, 'My programs').click();
  await button(page, 'Details').nth(1).click();
  await card(page, '\\d+% ?Understanding what happens').click();
  await card(page, 'Where am I now').click();
}

test('what was answered without a connection is still there after a reload, and goes out with the rest', async ({
  openApp,
  signIn,
  service,
  context,
  page,
}) => {
  await signIn();
  await openApp({ lang: 'en' });
  await openQuiz(page);
  const goOn = async () => {
    // A tap right after a page has turned still means the page before.
    await page.waitForTimeout(400);
    await button(page, 'Continue').click();
  };
  const weight = page.getByRole('slider', { name: 'How heavy was your week?' });
  await weight.press('ArrowRight');
  await weight.press('ArrowRight');
  await goOn();

  await goOffline(page);
  await page.getByRole('radio', { name: 'In the evening' }).click();
  const worry = page.getByRole('textbox', { name: 'What is on your mind most these days?' });
  await expect(worry).toBeFocused();
  await worry.fill('My exams');
  await goOn();
  await expect(page.getByText('Your answers aren’t all sent yet.')).toBeVisible();

  await context.setOffline(false);
  await page.reload();
  await openQuiz(page);
  await expect(button(page, 'Edit')).toBeVisible();
  await goOn();
  await expect(page.getByRole('radio', { name: 'In the evening' })).toBeChecked();
  await goOn();
  await expect(worry).toHaveValue('My exams');
  await goOn();
  await button(page, 'OK').click();

  // The stage has moved on.
  await expect(card(page, '67% ?Understanding what happens')).toBeVisible();
  const answers = await service.requests('v2.0/api/answers');
  expect(answers.map(({ body }) => (body as { answer: unknown }).answer)).toEqual([
    3,
    'In the evening',
    'My exams',
  ]);
});

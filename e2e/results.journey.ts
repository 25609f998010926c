/*
 * Takes patients through questionnaires up to their scores, into the list of earlier results and
 * on to the reminders. The journeys share one helper that gives every question the same answer, so
 * the expected totals can be worked out by hand. It has to start at the question in view, which is
 * why a journey that is interrupted passes the number to go on from.
 */
import { type Page } from '@playwright/test';
import { answer, button, card, expect, scrollHomeTo, test } from './fixtures';

const DAY = 24 * 60 * 60 * 1000;

/** Answers the questions up to this one in the same way, from the one in view. */
async function answerUpTo(page: Page, last: number, choice: string, first = 1) {
  // Both ends are included, and each answer is awaited before the next question is looked for.
  for (let number = first; number <= last; number += 1) await answer(page, number, choice);
}

test('39 questions on the meaning of life lead to its six parts and a program', async ({
  openApp,
  signIn,
}) => {
  await signIn('later');
  const page = await openApp({ path: 'ar/tests/meaning-of-life' });
  await button(page, 'ابدأ الآن').click();
  // Every answer is 5, so the total is 39 × 5 = 195, the figure in the picture's name below.
  await answerUpTo(page, 39, '5');
  await button(page, 'نعم، أوافق').click();

  await expect(page.getByRole('img', { name: 'مقياس معنى الحياة: 195, متوسط' })).toBeVisible();
  // Matches names with a score such as "45 من 63", so it counts the parts and not the other
  // buttons.
  const parts = page.getByRole('button', { name: /: \d+ من \d+, / });
  await expect(parts).toHaveCount(6);
  const goals = page.getByRole('button', { name: 'أهداف الحياة: 45 من 63, مرتفع' });
  await goals.click();
  await expect(page.getByText('تعرف ما تريد وتسعى إليه.')).toBeVisible();
  // A second tap folds the part up again, and its text must go with it.
  await goals.click();
  await expect(page.getByText('تعرف ما تريد وتسعى إليه.')).toBeHidden();

  await page.getByText('حياة لها معنى').filter({ visible: true }).first().click();
  await expect(page.getByRole('heading', { name: 'حياة لها معنى' }).first()).toBeVisible();
  await page.goBack();
  await expect(parts).toHaveCount(6);
});

test('from the home to all results, page after page, also when they can’t be read at first', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  // Only the first request fails. The second, from "Try again", gets the real results.
  await service.fail({ path: 'v2.0/api/tests', status: 400, body: {}, times: 1 });
  const page = await openApp({ lang: 'en' });
  await page.getByRole('tab', { name: 'Assessments' }).click();
  const record = card(page, 'How is your mental health\\?');
  await scrollHomeTo(page, record);
  await record.click();
  await expect(page.getByText('We couldn’t load your results')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByRole('img', { name: 'Anxiety: 7, Mild anxiety' })).toBeVisible();

  await page.getByRole('button', { name: /^6 ?Low total/ }).click();
  const details = page.getByRole('dialog', { name: 'Your result' });
  await expect(details.getByRole('img', { name: 'Depression: 6, Low total' })).toBeVisible();
  await details.getByRole('button', { name: 'Back' }).click();
  await expect(details).toBeHidden();

  await button(page, 'See all').click();
  // Rows are known by the date and time at the end of their names, and hidden copies on other
  // screens are left out.
  const rows = page
    .getByRole('button', { name: /20\d\d\.\d\d\.\d\d \. \d\d:\d\d[ap]m$/ })
    .filter({ visible: true });
  await expect(rows).toHaveCount(15);
  // The wheel turns whatever is under the pointer, so the pointer goes over the list first. Of the
  // 21 results 15 are there at once, and scrolling brings the other six.
  await rows.last().hover();
  await page.mouse.wheel(0, 3000);
  await expect(rows).toHaveCount(21);
  await expect(page.getByText('That is the end of the list')).toBeAttached();
});

test('a reminder comes every six weeks until it is switched off', async ({ page, openApp, signIn }) => {
  await signIn('later');
  // The clock has to be replaced before the app opens, so that the timers the app sets can be
  // moved forward by the test.
  await page.clock.install();
  // Takes the test from its first page to the result and hands back the reminder switch there,
  // untouched, so that the caller can see how it stands.
  const takeIt = async () => {
    await button(page, 'Start now').click();
    // Seven answers give a total of 7, which the saved result shows as "Mild anxiety".
    await answerUpTo(page, 7, 'Several days');
    await button(page, 'No, don’t share').click();
    return page.getByRole('switch', { name: 'Remind me' });
  };
  await openApp({ lang: 'en', path: 'ar/tests/gad' });
  const toggle = await takeIt();
  // The result is in the list at once.
  const saved = page.getByRole('button', { name: /^7 ?Mild anxiety/ }).filter({ visible: true });
  await expect(saved).toHaveCount(1);
  await toggle.click();
  await expect(toggle).toBeChecked();
  const notice = page.getByRole('button', { name: 'Time for your assessment' });
  // Six weeks are 42 days. After 41 nothing may show, and one more day brings the notice, so a
  // reminder that comes early fails too.
  await page.clock.fastForward(41 * DAY);
  await expect(notice).toBeHidden();
  await page.clock.fastForward(DAY);
  await notice.click();

  // The next reminder is planned with the next result.
  await page.goBack();
  await page.getByRole('tab', { name: 'Assessments' }).click();
  await card(page, 'Anxiety').filter({ visible: true }).first().click();
  // Nobody has touched the switch this time: it is on because it was switched on with the first
  // result.
  await expect(await takeIt()).toBeChecked();
  await expect(saved).toHaveCount(2);
  await page.clock.fastForward(42 * DAY);
  await notice.click();
  await toggle.click();
  await expect(toggle).not.toBeChecked();
  // Another full period passes after switching off. A reminder that was still planned would show
  // by now.
  await page.clock.fastForward(42 * DAY);
  await expect(notice).toBeHidden();
});

test('a tablet is turned in the middle of 33 questions', async ({ openApp, signIn }) => {
  await signIn('later');
  const page = await openApp({ lang: 'en' });
  await page.setViewportSize({ width: 1024, height: 1366 });
  // The path is simply appended, so the address has to end in a slash here.
  await page.goto(`${page.url()}ar/tests/burnout`);
  await button(page, 'Start now').click();
  await answerUpTo(page, 15, 'Often');
  await page.setViewportSize({ width: 1366, height: 1024 });
  // Goes on at question 16. If turning the tablet lost the place or the answers, this question
  // would not be in view.
  await answerUpTo(page, 33, 'Often', 16);
  await button(page, 'Yes, share them').click();
  // The pattern ends after the score, which leaves the wording of the level open.
  await expect(page.getByRole('img', { name: /^Burnout assessment: 3, / })).toBeVisible();
});

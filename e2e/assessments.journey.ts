import { type TestService } from '../local-service/testing';
import { answer, button, expect, signInByEmail, test } from './fixtures';

const saved = async (service: TestService, path: string) =>
  (await service.requests(`v2.0/api/tests/${path}`)).map(({ body }) => body);

test('nine answers outlive a reload and a failed save, and "no" stays no', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp({ path: 'ar/tests/phq' });
  await button(page, 'ابدأ الآن').click();
  // The second tap of a hasty finger must not answer the next question.
  await expect(page.getByRole('radio', { name: 'عدة أيام' })).toBeVisible();
  await page.waitForTimeout(400);
  await page.getByRole('radio', { name: 'عدة أيام' }).dblclick();
  for (let number = 2; number <= 4; number += 1) await answer(page, number, 'عدة أيام');
  await expect(page.getByRole('progressbar', { name: 'السؤال 5 ' })).toBeVisible();
  await page.reload();
  await page.goto(`${service.url}ar/tests/phq`);
  await button(page, 'ابدأ الآن').click();
  for (let number = 5; number <= 9; number += 1) await answer(page, number, 'كل يوم تقريبًا');

  await service.fail({ path: 'v2.0/api/tests/phq', method: 'POST', status: 500, body: {}, times: 1 });
  await button(page, 'لا، لا تشاركوها').click();
  await page.getByRole('dialog').getByRole('button', { name: 'إغلاق' }).click();
  await button(page, 'لا، لا تشاركوها').dblclick();
  await expect(page.getByText('اكتئاب متوسط إلى شديد').first()).toBeVisible();
  const sent = await saved(service, 'phq');
  expect(sent).toHaveLength(2);
  expect(sent[1]).toMatchObject({
    loseEnjoymentByDoingSomething: 1,
    thinkingToHarmYourSelf: 3,
    acceptToShareData: false,
  });
  await page.goBack();
  await expect(page.getByRole('tablist').first()).toBeVisible();
});

test('a guest answers a friend’s link, and signs in at the end to see the result', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ lang: 'en', path: 'ar/tests/gad' });
  for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
  await page.getByText('Maybe later').click();
  await button(page, 'Start now').click();
  for (let number = 1; number <= 7; number += 1) await answer(page, number, 'Several days');
  await button(page, 'Yes, share them').click();
  const prompt = page.getByRole('dialog', { name: 'Sign in to continue' });
  await prompt.getByRole('button', { name: 'Close' }).click();
  await expect(prompt).toBeHidden();

  await button(page, 'No, don’t share').click();
  await signInByEmail(page);
  await expect(page.getByText('Mild anxiety').first()).toBeVisible();
  const sent = await saved(service, 'gad');
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({ alwaysFeelScare: 1, acceptToShareData: false });
});

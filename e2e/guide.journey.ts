import { button, expect, test } from './fixtures';

const GUIDE = 'v2.0/api/consultants/flows-a';

test('the answers lead to two consultants, who stay the same until somebody starts over', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp({ path: 'ar/halvio/first-time', lang: 'en' });
  const asked = async () => (await service.requests(GUIDE)).map(({ query }) => query);
  const question = (number: number) => page.getByRole('heading', { name: `Question ${number} of 8` });
  const skip = async (number: number) => {
    await expect(question(number)).toBeVisible();
    await button(page, 'Skip').click();
  };

  await page.getByRole('checkbox', { name: 'Anxiety, mood and mind' }).click();
  await button(page, 'Next').click();
  await page.getByRole('checkbox', { name: 'Anxiety', exact: true }).click();
  await button(page, 'Next').click();
  // After these answers the next question comes by itself.
  await page.getByRole('radio', { name: 'Therapist' }).click();
  await page.getByRole('radio', { name: 'Woman' }).click();
  await expect(question(5)).toBeVisible();
  // A reload in the middle loses nothing.
  await page.goto(`${service.url}ar/halvio/first-time`);
  await expect(question(5)).toBeVisible();
  // Quick presses lead through the questions, not out of the app.
  for (const number of [4, 3, 2]) {
    await page.goBack();
    await expect(question(number)).toBeVisible();
  }
  for (const number of [2, 3, 4, 5, 6, 7, 8]) await skip(number);

  const marks = page.getByRole('tablist', { name: 'Suggestions' }).getByRole('tab');
  await expect(marks).toHaveCount(3);
  expect(await asked()).toEqual([
    expect.objectContaining({ gender: 'female', subcategory: expect.any(String), types: expect.any(String) }),
  ]);
  const names = () => marks.evaluateAll((tabs) => tabs.map((tab) => tab.getAttribute('aria-label')));
  const suggested = await names();

  // The second tap of a hasty finger must not open anything on the next screen.
  await button(page, 'Book now').dblclick();
  await expect(page.getByRole('heading', { name: suggested[0]! })).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Book now')).toBeVisible();
  expect(await names()).toEqual(suggested);

  await marks.last().click();
  await button(page, 'Start over').dblclick();
  for (const number of [1, 2, 3, 4, 5, 6, 7, 8]) await skip(number);
  await expect(marks).toHaveCount(3);
  expect((await asked())[1]).not.toHaveProperty('gender');
  expect(await asked()).toHaveLength(2);

  await button(page, 'Back').click();
  await expect(page.getByRole('tab', { name: /^Menu/ })).toBeVisible();
});

test('a newcomer reads a few words first, which a hasty second tap doesn’t pass', async ({
  openApp,
  signIn,
}) => {
  await signIn('fresh');
  const page = await openApp({ path: 'ar/halvio/first-time', lang: 'en' });
  await button(page, 'Let’s start').dblclick({ delay: 60 });
  await button(page, 'Continue').dblclick({ delay: 60 });
  await expect(page.getByRole('heading', { name: 'Question 1 of 8' })).toBeVisible();
  // The way back skips those words.
  await button(page, 'Back').click();
  await expect(page.getByRole('tab', { name: /^Menu/ })).toBeVisible();
});

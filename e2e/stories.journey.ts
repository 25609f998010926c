import { button, expect, scrollHomeTo, test } from './fixtures';

declare const halvioRecorder: { clickPush(data: { deepLink: string }): void };

test('a highlight waits for the patient, can be given away and pulled away', async ({
  openApp,
  signIn,
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn();
  await page.clock.install();
  await openApp({ path: 'ar/consultants/b3f099faceefc84a2600c0ce' });
  await button(page, 'نوم أهدأ').click();
  const picture = page.locator('img[src*="/media/stories/"]:not([inert] img)');
  await expect(picture).toBeVisible();
  const drawn = () =>
    page
      .locator('img[src*="/media/stories/"]')
      .evaluateAll((all) => all.map((one) => one.getAttribute('src')));
  /** Longer than a story lasts. */
  const expectStillness = async () => {
    const before = await drawn();
    await page.clock.runFor(7000);
    expect(await drawn()).toEqual(before);
  };

  const mute = button(page, 'كتم الصوت');
  const isShown = () => mute.evaluate((it) => it.checkVisibility({ opacityProperty: true }));
  await page.mouse.move(300, 500);
  await expect(async () => {
    // A press on a story that is still arriving can get lost.
    await page.mouse.up();
    await page.mouse.down();
    // The buttons fade once the story is held.
    await expect.poll(isShown, { timeout: 3000 }).toBe(false);
  }).toPass();
  await expectStillness();
  await page.mouse.up();
  const first = await picture.getAttribute('src');
  await button(page, 'القصة التالية').click();
  await expect(picture).not.toHaveAttribute('src', first!);

  await mute.click();
  await button(page, 'مشاركة القصة').click();
  await expect(page.getByText('تم النسخ')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('/ar/highlights/');

  // Another screen comes in front, as a call does.
  await page.evaluate(() =>
    halvioRecorder.clickPush({ deepLink: 'halvioapp://ar/consultants/176587aeadfcde4a9e50495b' }),
  );
  const other = page.getByRole('heading', { name: 'أ. أحمد المالكي' });
  await expect(other).toBeVisible();
  await expectStillness();
  await expect(other).toBeVisible();
  await page.goBack();
  await expect(other).toHaveCount(0);
  const shown = await picture.getAttribute('src');

  const pullDown = async () => {
    await page.mouse.move(200, 300);
    await page.mouse.down();
    await page.mouse.move(200, 700, { steps: 10 });
    await page.mouse.up();
  };
  // Goes back to the highlight before, and from the first one out of the stories, which continue meanwhile.
  await pullDown();
  await expect(picture).not.toHaveAttribute('src', shown!);
  await expect(picture).toBeInViewport({ ratio: 1 });
  await expect(async () => {
    await pullDown();
    await expect(button(page, 'مشاركة القصة')).toHaveCount(0, { timeout: 2000 });
  }).toPass();
  await expect(page.getByRole('heading', { name: 'أ. جواهر التميمي' })).toBeVisible();
});

test('a story leads to its consultant, and one that is gone back into the app', async ({
  openApp,
  signIn,
}) => {
  await signIn();
  const page = await openApp({ path: 'ar/stories/aaaaaaaaaaaaaaaaaaaaaaaa', lang: 'en' });
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  // The story's page has the same name as this part of the home.
  await expect(button(page, 'Close')).toHaveCount(0);
  await scrollHomeTo(page, page.getByRole('heading', { name: 'Stories from specialists' }));
  await page.getByRole('button', { name: 'See all', exact: true }).first().click();
  await page.getByRole('button', { name: /^Jawaher Altamimi, .* New$/ }).click();
  await button(page, 'Jawaher Altamimi').click();
  await expect(page.getByRole('heading', { name: 'Jawaher Altamimi' })).toBeVisible();
  await button(page, 'Back').click();
  // The seen story has moved behind the others, and is no longer new.
  await expect(page.getByRole('heading', { name: 'Stories from specialists' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Jawaher Altamimi, .* New$/ })).toHaveCount(0);
});

import { button, expect, scrollHomeTo, test } from './fixtures';

declare const halvioRecorder: { clickPush(data: { deepLink: string }): void };

test('a highlight waits for the patient, can be given away and pulled away', async ({
  openApp,
  signIn,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn();
  const page = await openApp({ path: 'ar/consultants/b3f099faceefc84a2600c0ce' });
  await button(page, 'نوم أهدأ').click();
  const picture = page.locator('img[src*="/media/stories/"]:not([inert] img)');
  await expect(picture).toBeVisible();
  const first = await picture.getAttribute('src');

  // Held for longer than it lasts.
  await page.mouse.move(300, 500);
  await page.mouse.down();
  await page.waitForTimeout(7000);
  await page.mouse.up();
  await expect(picture).toHaveAttribute('src', first!);
  await button(page, 'القصة التالية').click();
  await expect(picture).not.toHaveAttribute('src', first!);
  const second = await picture.getAttribute('src');

  await button(page, 'كتم الصوت').click();
  await button(page, 'مشاركة القصة').click();
  await expect(page.getByText('تم النسخ')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toContain('/ar/highlights/');

  // Another screen comes in front, as a call does.
  await page.evaluate(() =>
    halvioRecorder.clickPush({ deepLink: 'halvioapp://ar/consultants/176587aeadfcde4a9e50495b' }),
  );
  const other = page.getByRole('heading', { name: 'أ. أحمد المالكي' });
  await expect(other).toBeVisible();
  await page.waitForTimeout(7000);
  await expect(other).toBeVisible();
  await page.goBack();
  await expect(other).toHaveCount(0);
  await expect(picture).toHaveAttribute('src', second!);

  const pullDown = async () => {
    await page.mouse.move(200, 300);
    await page.mouse.down();
    await page.mouse.move(200, 700, { steps: 10 });
    await page.mouse.up();
  };
  // Back to the highlight before, and from the first one out of the stories.
  await pullDown();
  await expect(picture).not.toHaveAttribute('src', second!);
  await expect(picture).toBeInViewport({ ratio: 1 });
  await pullDown();
  await expect(button(page, 'مشاركة القصة')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'أ. جواهر التميمي' })).toBeVisible();
});

test('a story leads to its consultant, and one that is gone back into the app', async ({
  openApp,
  signIn,
}) => {
  await signIn();
  const page = await openApp({ path: 'ar/stories/aaaaaaaaaaaaaaaaaaaaaaaa', lang: 'en' });
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await scrollHomeTo(page, page.getByRole('heading', { name: 'Stories from consultants' }));
  await page.getByRole('button', { name: 'See all', exact: true }).first().click();
  await page.getByRole('button', { name: /^Jawaher Altamimi, .* New$/ }).click();
  await button(page, 'Jawaher Altamimi').click();
  await expect(page.getByRole('heading', { name: 'Jawaher Altamimi' })).toBeVisible();
  await button(page, 'Back').click();
  // Seen, it has moved behind the others and is no longer new.
  await expect(page.getByRole('heading', { name: 'Stories from consultants' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Jawaher Altamimi, .* New$/ })).toHaveCount(0);
});

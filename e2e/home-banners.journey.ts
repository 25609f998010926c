import { type Page } from '@playwright/test';
import { button, expect, test } from './fixtures';

test.use({ hasTouch: true });

const WELCOME = 'New to Halvio? A few questions, and we find someone who suits you';

const middle = (page: Page, name: string) => button(page, name).and(page.locator(':not([inert] *)'));

async function dragByMouse(page: Page, distance: number) {
  await page.mouse.move(207, 220);
  await page.mouse.down();
  await page.mouse.move(207 + distance, 222, { steps: 10 });
  await page.mouse.up();
}

async function dragUpByFinger(page: Page, distance: number) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', y: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 207, y }] });
  await touch('touchStart', 240);
  for (let moved = 0; moved <= distance; moved += 10) await touch('touchMove', 240 - moved);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('banners turn by mouse and by keyboard without opening, and let the page scroll', async ({
  page,
  openApp,
  signIn,
}) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn('fresh');
  await openApp({ lang: 'en' });
  await expect(middle(page, WELCOME)).toBeVisible();

  // Drags on a picture, which a browser would drag by itself.
  await dragByMouse(page, -180);
  await expect(middle(page, 'اختبار القلق')).toBeVisible();
  await dragByMouse(page, 180);
  await expect(middle(page, WELCOME)).toBeVisible();
  await expect(page).toHaveTitle(/^Home/);

  // Right after a drag a press counts as its end. A timer of the page that began later also ends later.
  await page.evaluate(() => new Promise((over) => setTimeout(over, 100)));
  await button(page, 'Next').first().press('Enter');
  await expect(middle(page, 'اختبار القلق')).toBeFocused();

  const place = async () => (await middle(page, 'اختبار القلق').boundingBox())!.y;
  const before = await place();
  await dragUpByFinger(page, 100);
  await expect.poll(place).toBeLessThan(before - 50);

  await page.keyboard.press('Enter');
  await expect(page).not.toHaveTitle(/^Home/);
});

import { button, expect, tabs, test } from './fixtures';
import type { TestService } from '../local-service/testing';

const CONSULTANT = '176587aeadfcde4a9e50495b';
const PROGRAMS = ['63a2f550f5e025e3a50cc6c7', '62b435030207860f4862f54a'];

/** What the patient has marked on another device. */
async function mark(service: TestService, itemType: string, itemId: string) {
  const { access_token } = await service.session();
  const headers = {
    'content-type': 'application/json',
    authorization: `Bearer ${access_token}`,
    app: 'halvio',
    apiversion: 'v2',
    appversion: 'v3',
    currentversion: '1',
    platformtype: 'android',
    language: 'ar',
    'accept-language': 'ar',
  };
  const body = JSON.stringify({ itemType, itemId });
  const reply = await fetch(`${service.url}server/api/favorites/add`, { method: 'PUT', headers, body });
  expect(reply.status).toBe(200);
}

test('what is marked stands among the favourites, until it is taken out there', async ({
  openApp,
  signIn,
  service,
}) => {
  for (const program of PROGRAMS) await mark(service, 'program', program);
  await signIn();
  const page = await openApp({ path: `ar/consultants/${CONSULTANT}` });
  // The mark counts, although the patient leaves before its request is sent.
  await button(page, 'أضف إلى المفضلة').click();
  await button(page, 'رجوع').click();
  await tabs(page).last().click();
  await button(page, 'المفضلة').click();
  const consultant = page.getByRole('button', { name: 'أ. أحمد المالكي' });
  await expect(consultant).toContainText('240 ريال / 30 دقيقة');

  // The first tab stands at the right.
  const bar = page.getByRole('tablist').filter({ hasText: 'المختصون' }).getByRole('tab');
  await expect(bar).toHaveText([/اللقاءات/, /البرامج/, /المختصون/]);
  await bar.nth(1).click();
  const hearts = page.getByRole('button', { name: 'إزالة من المفضلة' });
  await expect(hearts).toHaveCount(2);

  await service.fail({ path: 'api/favorites/remove', status: 500, times: 1 });
  await hearts.last().press('Enter');
  await page.getByRole('dialog').getByRole('button').click();
  await expect(hearts).toHaveCount(2);

  // The second tap of a hasty finger doesn't take out the card that has moved up.
  const { x, y } = (await hearts.first().boundingBox())!;
  await page.mouse.dblclick(x + 10, y + 10, { delay: 75 });
  await page.waitForTimeout(400);
  await expect(hearts).toHaveCount(1);
  await hearts.click();
  await expect(page.getByText('لا يوجد شيء هنا بعد')).toBeVisible();
  await expect.poll(() => service.requests('api/favorites/remove')).toHaveLength(3);

  await bar.last().click();
  await consultant.click();
  await hearts.click();
  await button(page, 'رجوع').click();
  await expect(page.getByText('لا يوجد شيء هنا بعد').first()).toBeVisible();
  await expect(consultant).toHaveCount(0);
});

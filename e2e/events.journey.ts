import { idOf } from '../local-service/records';
import { button, expect, signInByEmail, test } from './fixtures';

test.use({ permissions: ['notifications', 'microphone'] });

const GROUP = idOf('event', 'Mothers in the first months');

test('a patient pays for a support group once, finds its chat, and meets the others there', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn('later');
  const page = await openApp({ path: `ar/session/${GROUP}` });
  await expect(page.getByRole('heading', { name: 'أمهات في الشهور الأولى' })).toBeVisible();
  await button(page, 'انضم الآن').dblclick();
  await page.locator('[data-fs-element=Payment_Button_Clicked]').click();
  await page.frameLocator('iframe').getByRole('button', { name: 'ادفع' }).click();
  await expect(page.getByText('تم انضمامك بنجاح')).toBeVisible();
  await button(page, 'صفحة اللقاء').click();

  await button(page, 'المحادثة').click();
  await expect(page.getByText('تُفتح المحادثة عند بدء اللقاء')).toBeVisible();
  await service.consultant('startGroup', { who: 'later', eventId: GROUP });
  await page.getByRole('button', { name: /انضم الآن/ }).click();
  await expect(page.getByRole('heading', { name: 'المشاركون' })).toBeVisible();
  expect(await service.requests('api/events/subscribe')).toHaveLength(1);
});

for (const [who, event, way] of [
  ['a guest who joins signs in and goes on to the payment by themselves', GROUP, /^Pay /],
  [
    'a guest who turns out to have joined already pays nothing',
    idOf('event', 'Five habits for quieter sleep'),
    'Open the meeting',
  ],
] as const) {
  test(who, async ({ openApp, service }) => {
    const page = await openApp({ path: `ar/session/${event}`, lang: 'en' });
    for (let step = 0; step < 2; step += 1) await button(page, 'Next').click();
    await page.getByText('Maybe later').click();
    await button(page, 'Join now').click();
    await signInByEmail(page);
    await expect(page.getByRole('button', { name: way })).toBeVisible();
    expect(await service.requests('api/events/subscribe')).toHaveLength(0);
  });
}

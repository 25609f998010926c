import { type Page } from '@playwright/test';
import { idOf } from '../local-service/records';
import { version } from '../package.json';
import { type SinkCall } from '../src/platform/sinks';
import { button, expect, openPreferences, tabs, test } from './fixtures';

/** What local builds of the app show of their reports to the outside services. */
declare const halvioRecorder: { calls: SinkCall[]; clickPush(data: { deepLink: string }): void };

const presentScreen = () =>
  halvioRecorder.calls.findLast(({ operation }) => operation === 'logScreenView')?.arguments[0];
const expectScreen = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(presentScreen)).toMatchObject({ screen_name: name });

const followLink = (page: Page, path: string) =>
  page.evaluate((deepLink) => halvioRecorder.clickPush({ deepLink }), `halvioapp://ar/${path}`);

const lookAway = (page: Page, hidden: boolean) =>
  page.evaluate((value) => Object.defineProperty(document, 'hidden', { configurable: true, value }), hidden);

test.beforeEach(({ signIn }) => signIn());

/** Its chat can be read. Otherwise a sheet would say so, and take the press that leads back. */
const session = '62dc09e388149fc89e76872b';
const consultant = '176587aeadfcde4a9e50495b';
const event = idOf('event', 'Mothers in the first months');
const program = '63a2f550f5e025e3a50cc6c7';

test('a push opens its screen once: in front, from behind and when it starts the app', async ({
  openApp,
  service,
}) => {
  const message = {
    data: { action: 'appointment_started', appointmentId: session },
    notification: { title: 'جلستك بدأت', body: 'طبيبك في انتظارك' },
  };
  const push = async () => service.push({ userId: (await service.session()).user.id }, message);

  const page = await openApp();
  await expectScreen(page, 'home');
  await expect.poll(() => service.requests('api/patients/push-tokens')).toHaveLength(1);
  // Until the service has noted the device, nobody would get the message.
  await page.waitForTimeout(1000);
  await push();
  await expectScreen(page, 'chat-screen');

  await page.goBack();
  await expectScreen(page, 'home');
  await lookAway(page, true);
  await push();
  const notice = page.getByRole('button', { name: message.notification.title });
  // If the patient looked again before it arrives, the chat would open at once.
  await expect(notice).toBeVisible();
  await lookAway(page, false);
  await notice.click();
  await expectScreen(page, 'chat-screen');

  await page.goto(`${service.url}?launch=${encodeURIComponent(JSON.stringify(message))}`);
  await expectScreen(page, 'chat-screen');
  // After a reload the message is gone.
  expect(page.url()).toBe(service.url);
  await expect.poll(() => service.requests('api/appointments/:id')).toHaveLength(3);
});

test('a link typed into the browser opens once, and back leads through the app before it leaves it', async ({
  openApp,
  service,
}) => {
  const page = await openApp({ path: 'ar/programs/p1?utm_source=friend' });
  await expectScreen(page, 'program-details');
  expect(page.url()).toBe(service.url);
  await page.goBack();
  await expectScreen(page, 'home');
  await page.goForward();
  // Closed screens don't come back, and the app moves the browser back to where it is.
  await expect.poll(() => page.evaluate(() => (history.state as { step?: number }).step)).toBe(0);
  await page.reload();
  await expectScreen(page, 'home');

  await tabs(page).last().click();
  await followLink(page, 'session/e1');
  await followLink(page, 'courses/k1');
  await expectScreen(page, 'course-details');
  await page.goBack();
  await expectScreen(page, 'mettingdetails');
  await page.goBack();
  await expectScreen(page, 'menu');
  await page.goBack();
  await expectScreen(page, 'home');
  expect(page.url()).toBe(service.url);

  await followLink(page, 'session/e1');
  await followLink(page, 'halvio/community/all');
  await expectScreen(page, 'community');
  await expect(page.getByRole('tablist')).toHaveCount(1);
  await page.goBack();
  await expectScreen(page, 'home');
});

test('each link and each push leads to its screen', async ({ page, openApp, service }) => {
  await openApp({ lang: 'en' });
  const arrivesAt = async (title: string) => {
    await expect(page).toHaveTitle(`${title} · Halvio`);
    await page.goBack();
    await expect(page).toHaveTitle('Home · Halvio');
  };
  await expect(page).toHaveTitle('Home · Halvio');

  const links = {
    [`consultants/${consultant}`]: 'Ahmed Almalki',
    [`programs/${program}`]: 'A life with meaning',
    [`session/${event}`]: 'Mothers in the first months',
    'courses/644a2cc1759fbe05110a8d0c': 'Beyond shyness',
    'tests/gad': 'Anxiety assessment',
    'tests/nrs': 'Is there room for both of you in your relationship?',
    'halvio/post/7300': 'Post',
    'halvio/ziridu': 'Test packages',
    'halvio/send-gift': 'Gift a friend',
    'halvio/charge-wallet': 'Top up your wallet',
    'halvio/instance/all': 'Instant session',
    'halvio/consultants/all': 'Find a specialist',
    'halvio-plus/subscribe': 'Halvio Plus',
  };
  for (const [path, title] of Object.entries(links)) {
    await followLink(page, path);
    await arrivesAt(title);
  }

  const pushes: [title: string, data: Record<string, string>][] = [
    ['Your session', { action: 'new_prescription', appointmentId: session }],
    ['Medical reports', { action: 'respond-status-upload' }],
    ['My requests', { type: 'NEW_TICKET_MESSAGE' }],
    ['Wallet', { action: 'expired_wallet_transaction' }],
    ['Post', { action: 'NEW_COMMUNITY_POST_COMMENT', post: idOf('post', 0) }],
    ['Mothers in the first months', { action: 'event-started', eventId: event }],
    ['A life with meaning', { subjectType: 'program_details', subject: program }],
    ['Ahmed Almalki', { action: 'NEW_ANSWER', consultantId: consultant }],
  ];
  const userId = (await service.session()).user.id;
  for (const [title, data] of pushes) {
    await lookAway(page, true);
    await service.push({ userId }, { data, notification: { title: 'News', body: title } });
    await page.getByRole('button', { name: 'News' }).click();
    await lookAway(page, false);
    await arrivesAt(title);
  }
});

test('a version that must be updated lets no link and no push past it, but every call', async ({
  page,
  openApp,
  service,
}) => {
  const text = { ar: 'هذه النسخة لم تعد تعمل', en: 'This version no longer works' };
  const body = { forceUpdate: true, defectVersions: [version], forceUpdateText: text };
  await service.fail({ path: 'api/app-settings', status: 200, body });
  let answer = () => {};
  const isOpen = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/api/app-settings', async (route) => {
    await isOpen;
    await route.continue();
  });

  // The link opens its screen before the server's word on the version comes.
  await openApp({ path: 'ar/programs/p1' });
  await expectScreen(page, 'program-details');
  // A call that rings meanwhile goes on ringing, and leads back to the update.
  await expect.poll(() => service.requests('api/patients/push-tokens')).not.toHaveLength(0);
  await service.call({ type: 'audio' });
  await expectScreen(page, 'incoming-call-screen');
  const isKnown = page.waitForResponse('**/api/app-settings');
  answer();
  await isKnown;
  await page.waitForTimeout(1000);
  await button(page, 'رفض').click();
  await expectScreen(page, 'force-update-screen');
  await followLink(page, 'session/e1');
  await followLink(page, 'halvio/community/all');
  await service.push(
    { userId: (await service.session()).user.id },
    { data: { action: 'appointment_started', appointmentId: 'a1' } },
  );
  await page.waitForTimeout(1000);
  await expectScreen(page, 'force-update-screen');
  await expect(page.getByText(text.ar)).toBeVisible();
  await expect(page.getByRole('tablist')).toHaveCount(0);
  await service.call({ type: 'audio' });
  await button(page, 'رفض').click();
  await expectScreen(page, 'force-update-screen');
  const isLoadedAgain = page.waitForEvent('load');
  await page.getByRole('button', { name: 'حدّث الآن' }).click();
  await isLoadedAgain;
});

test('a signed-out device shows no more messages, also when the server never heard of it', async ({
  openApp,
  service,
}) => {
  const { user } = await service.session();
  const message = {
    data: { action: 'new_message_to_patient', appointmentId: 'a1' },
    notification: { title: 'رسالة جديدة', body: 'كيف حالك اليوم؟' },
  };
  const page = await openApp();
  const notice = page.getByRole('button', { name: message.notification.title });
  const arriveBehind = async () => {
    await lookAway(page, true);
    await service.push({ userId: user.id }, message);
    await page.waitForTimeout(500);
    await lookAway(page, false);
  };
  await expect.poll(() => service.requests('api/patients/push-tokens')).toHaveLength(1);
  await arriveBehind();
  await expect(notice).toBeVisible();

  await service.fail({ path: 'api/logout', status: 0 });
  await openPreferences(page);
  await button(page, 'تسجيل الخروج').click();
  await page.getByRole('dialog').getByRole('button', { name: 'تسجيل الخروج' }).click();
  await expect(button(page, 'التالي')).toBeVisible();
  await expect(notice).toHaveCount(0);
  await arriveBehind();
  await expect(notice).toHaveCount(0);
});

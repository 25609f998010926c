import { type Page } from '@playwright/test';
import { type SinkCall } from '../src/platform/sinks';
import { expect, test } from './fixtures';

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

const tab = (page: Page, name: string) => page.getByRole('tablist').getByRole('button', { name });

test.beforeEach(({ signIn }) => signIn());

test('a push opens its screen once: in front, from behind and when it starts the app', async ({
  openApp,
  service,
}) => {
  const appointment = { _id: 'a1', consultant: { _id: 'c1' } };
  await service.fail({ path: 'api/appointments/:id', status: 200, body: appointment });
  const message = {
    data: { action: 'appointment_started', appointmentId: 'a1' },
    notification: { title: 'جلستك بدأت', body: 'طبيبك في انتظارك' },
  };
  const push = async () => service.push({ userId: (await service.session()).user.id }, message);

  const page = await openApp();
  await expectScreen(page, 'home');
  await expect.poll(() => service.requests('api/patients/push-tokens')).toHaveLength(1);
  await push();
  await expectScreen(page, 'chat-screen');

  await page.goBack();
  await expectScreen(page, 'home');
  await lookAway(page, true);
  await push();
  await lookAway(page, false);
  await page.getByRole('button', { name: message.notification.title }).click();
  await expectScreen(page, 'chat-screen');

  await page.goto(`${service.url}?launch=${encodeURIComponent(JSON.stringify(message))}`);
  await expectScreen(page, 'chat-screen');
  // A reload finds no message any more.
  expect(page.url()).toBe(service.url);
  expect(await service.requests('api/appointments/:id')).toHaveLength(3);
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
  await page.reload();
  await expectScreen(page, 'home');

  await tab(page, 'القائمة').click();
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

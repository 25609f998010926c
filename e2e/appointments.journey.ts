import { idOf } from '../local-service/records';
import { button, expect, goOffline, tabs, test } from './fixtures';

const RUNNING = idOf('appointment', 'now running');

test('a session opens once, says when messages wait, and can be rated when it is over', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp();
  await tabs(page).nth(1).click();
  const session = page.getByRole('button', { name: 'أ. ابتسام الشمري' }).first();
  await session.dblclick();
  await expect(button(page, 'افتح المحادثة')).toBeVisible();
  await page.goBack();
  await expect(session).toBeVisible();

  // What the service writes changes the lists while they are open.
  const { user } = await service.session();
  await service.realtime.set(`AllPatientChatCount/${user.id}`, { opened: 12, closed: 0 });
  await service.realtime.set(`PatientChatCount/${user.id}`, { [RUNNING]: 12 });
  await expect(page.getByRole('button', { name: 'المحادثة +9' })).toBeVisible();
  const lists = page.getByRole('tablist').filter({ hasText: 'السابقة' }).getByRole('tab');
  await expect(lists).toHaveText([/السابقة/, /الحالية \(\+?9\+?\)/]);

  await lists.first().click();
  const rate = button(page, 'التقييم');
  await rate.click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('radio', { name: 'جيد', exact: true }).first().click();
  await sheet.getByRole('textbox').fill('جلسة هادئة');
  await sheet.getByRole('button', { name: 'قيّم' }).click();
  await expect(sheet).toHaveCount(0);
  await expect(rate).toHaveCount(0);
  await expect.poll(() => service.requests('api/rates/rate-consultant')).toHaveLength(1);
  // A press while the lists slide could leave them shifted.
  await expect(lists.first()).toBeInViewport({ ratio: 1 });
});

test('the details keep to the session they were opened for, whatever a message opens over them', async ({
  openApp,
  signIn,
  service,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(1).click();
  await page.getByRole('button', { name: 'Dr. Sultan Alharbi' }).first().click();
  await button(page, 'Open the chat').click();
  await expect(button(page, 'Open the chat')).toHaveCount(0);

  const title = 'Your prescription is here';
  const { user } = await service.session();
  const data = { action: 'new_prescription', appointmentId: idOf('appointment', 'with medicine') };
  await page.evaluate(() => Object.defineProperty(document, 'hidden', { configurable: true, value: true }));
  await service.push({ userId: user.id }, { data, notification: { title, body: 'Have a look' } });
  const notice = page.getByRole('button', { name: title });
  await expect(notice).toBeVisible();
  await page.evaluate(() => Object.defineProperty(document, 'hidden', { configurable: true, value: false }));
  await notice.click();
  await expect(page.getByRole('heading', { name: 'Dr. Abdullah Alotaibi' })).toBeVisible();

  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Dr. Sultan Alharbi' })).toBeVisible();
  await button(page, 'Choose another time').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Your session has a new time')).toBeVisible();
  const [moved] = await service.requests('api/appointments/reschedule');
  expect(moved?.body).toMatchObject({ appointmentId: idOf('appointment', 'for the son') });
});

test('past sessions go on after a page that failed, and stay in sight through a lost connection', async ({
  openApp,
  signIn,
  context,
}) => {
  await signIn();
  const page = await openApp({ lang: 'en' });
  await tabs(page).nth(1).click();
  const second = /api\/appointments\?.*page=2/;
  await page.route(second, (route) => route.fulfill({ status: 500 }));
  const past = page.getByRole('tab', { name: 'Past' });
  await past.click();
  // The other list has the same program.
  await expect(page.getByText('Ended', { exact: true }).first()).toBeVisible();
  await page.getByText('Beyond anxiety').last().scrollIntoViewIfNeeded();
  const again = page.getByText('Try again');
  await expect(again).toBeVisible();
  await page.unroute(second);
  await again.click();
  const eleventh = page.getByText('Expired');
  await expect(eleventh).toBeVisible();

  await goOffline(page);
  await expect(page.getByText('You are offline')).toBeVisible();
  await context.setOffline(false);
  await expect(past).toHaveAttribute('aria-selected', 'true');
  await expect(eleventh).toBeInViewport();
});

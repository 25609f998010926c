import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { store } from '@/foundation/store';
import { cancelAll, listScheduled } from '@/platform/notices';
import { createTestNotification, planTestNotifications } from '@/server/notifications/reminders';
import { openScreens } from '@/shell/testing';
import { Reminder } from './Reminder';

const Page = () => <Reminder kind="gad-test" />;
const weeksAgo = (weeks: number) => dayjs().subtract(weeks, 'week').valueOf();
const planned = async () =>
  (await listScheduled()).map((notice) => [
    notice.data._id,
    dayjs((notice as { date?: Date }).date).valueOf(),
  ]);
const remember = (payload: number | null) =>
  act(() => void store.dispatch({ type: 'set-test-reminder', kind: 'gad-test', payload }));

beforeEach(async () => {
  await cancelAll();
  remember(null);
});

test.each([
  ['just begun', 1, 5],
  ['after the first notice', 7, 5],
  ['long after several', 20, 4],
])('a reminder that has %s goes on every six weeks', async (_case, weeks, left) => {
  const since = weeksAgo(weeks);
  remember(since);
  openScreens({ page: Page });
  const next = dayjs(since)
    .add(weeks + left, 'week')
    .valueOf();
  await waitFor(async () => expect(await planned()).toEqual([['gad-test', next]]));
});

test('a patient who signs in again, or opens the app after a notice has come, goes on being reminded', async () => {
  const since = weeksAgo(7);
  remember(since);
  planTestNotifications();
  await waitFor(async () =>
    expect(await planned()).toEqual([['gad-test', dayjs(since).add(12, 'week').valueOf()]]),
  );
});

test('it counts from the moment the result was shown, and the latest press holds', async () => {
  await createTestNotification(Date.now(), 'phq-test');
  const before = Date.now();
  openScreens({ page: Page });
  const after = Date.now();
  const toggle = () => fireEvent.click(screen.getByRole('switch', { name: 'Remind me' }));
  toggle();
  const since = store.getState().testsReminders['gad-test']!;
  expect(since).toBeGreaterThanOrEqual(before);
  expect(since).toBeLessThanOrEqual(after);
  toggle();
  toggle();
  toggle();
  await new Promise((passed) => setTimeout(passed, 50));
  expect((await planned()).map(([kind]) => kind)).toEqual(['phq-test']);
});

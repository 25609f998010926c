import dayjs from 'dayjs';
import { IsIos } from '@/foundation/constants';
import { store } from '@/foundation/store';
import { type TestKind } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { cancel, listScheduled } from '@/platform/notices';
import { NotifService } from './notif-service';

const MARK = 'mood-notification';
const DAYS = 7;
const DAY = 86_400_000;

/** Android needs a number for each notice. This one is the number of the day in the year. */
const dayOfYear = (day: dayjs.Dayjs) =>
  Math.round((Date.UTC(day.year(), day.month(), day.date()) - Date.UTC(day.year(), 0, 0)) / DAY);

async function removeAll() {
  const scheduled = await listScheduled();
  const reminders = scheduled.filter(({ data }) => String(data._id).includes(MARK));
  await Promise.all(reminders.map(({ id }) => cancel(id)));
}

/** The changes run one after the other, so that the latest one holds. */
let changes: Promise<void> = Promise.resolve();
const inTurn = (change: () => Promise<void>) => (changes = changes.then(change).catch(() => {}));

/**
 * Asks for the patient's mood on this day and the next six, at a time written "HH:mm". Reminders at another
 * time are removed first: today's would still come if the new time has passed already.
 */
export const createMoodsNotifications = (time: string) =>
  inTurn(async () => {
    await removeAll();
    const [hour = 0, minute = 0] = time.split(':').map(Number);
    const first = dayjs().startOf('day').hour(hour).minute(minute);
    for (let offset = 0; offset < DAYS; offset += 1) {
      const day = first.add(offset, 'day');
      if (!day.isAfter(dayjs())) continue;
      const _id = `${MARK}-${formatDate(day, 'DD-MM-YYYY')}`;
      await NotifService.showScheduledNotification(
        IsIos ? _id : dayOfYear(day),
        strings.howAreYouToday,
        strings.addYourMood,
        { data: { _id } },
        {},
        day.toDate(),
      );
    }
  });

export const removeMoodsNotifications = () => inTurn(removeAll);

const WEEKS = 6;

async function removeTest(kind: TestKind) {
  const scheduled = await listScheduled();
  await Promise.all(scheduled.filter(({ data }) => data._id === kind).map(({ id }) => cancel(id)));
}

export const removeTestNotification = (kind: TestKind) => inTurn(() => removeTest(kind));

/** The next moment that is a multiple of six weeks after `startTime`. */
function nextStep(startTime: number) {
  const start = dayjs(startTime);
  const steps = Math.max(0, Math.floor(dayjs().diff(start, 'week', true) / WEEKS));
  return start.add((steps + 1) * WEEKS, 'week').toDate();
}

/**
 * Reminds the patient to take a self-assessment again, every six weeks from `startTime` on. A device holds
 * only one notice of each kind, so this is called again whenever the patient sees the reminder.
 */
export const createTestNotification = (startTime: number, kind: TestKind) =>
  inTurn(async () => {
    await removeTest(kind);
    await NotifService.showScheduledNotification(
      undefined,
      strings.testNotificationTitle,
      strings.testNotificationMessage,
      { data: { _id: kind } },
      {},
      nextStep(startTime),
    );
  });

/** Plans the notices again, since a sign-out removes them, and each one that has come needs a successor. */
export function planTestNotifications() {
  for (const [kind, startTime] of Object.entries(store.getState().testsReminders)) {
    if (typeof startTime === 'number') void createTestNotification(startTime, kind as TestKind);
  }
}

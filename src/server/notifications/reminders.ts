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

/** Android tells notices apart by numbers: here the number of the day in its year. */
const dayOfYear = (day: dayjs.Dayjs) =>
  Math.round((Date.UTC(day.year(), day.month(), day.date()) - Date.UTC(day.year(), 0, 0)) / DAY);

async function removeAll() {
  const scheduled = await listScheduled();
  const reminders = scheduled.filter(({ data }) => String(data._id).includes(MARK));
  await Promise.all(reminders.map(({ id }) => cancel(id)));
}

/** One change after the other, so that the latest wish is what stays. */
let changes: Promise<void> = Promise.resolve();
const inTurn = (change: () => Promise<void>) => (changes = changes.then(change).catch(() => {}));

/**
 * Asks for the patient's mood on this day and the six after it, at a time written "HH:mm". Reminders at another time
 * go first: today's would still come when the new time has passed already.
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

/** The first moment still to come that lies whole steps of six weeks after `startTime`. */
function nextStep(startTime: number) {
  const start = dayjs(startTime);
  const steps = Math.max(0, Math.floor(dayjs().diff(start, 'week', true) / WEEKS));
  return start.add((steps + 1) * WEEKS, 'week').toDate();
}

/**
 * Reminds the patient to take a self-assessment again, every six weeks from `startTime` on. A device holds one notice
 * for each kind: call it again whenever the patient sees the reminder, and the next one is planned.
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

/** A sign-out takes the notices away, and one that has come is followed by the next. */
export function planTestNotifications() {
  for (const [kind, startTime] of Object.entries(store.getState().testsReminders)) {
    if (typeof startTime === 'number') void createTestNotification(startTime, kind as TestKind);
  }
}

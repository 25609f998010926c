import dayjs from 'dayjs';
import { IsIos } from '@/foundation/constants';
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
      NotifService.showScheduledNotification(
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

export async function removeTestNotification(kind: TestKind): Promise<void> {
  const scheduled = await listScheduled();
  await Promise.all(scheduled.filter(({ data }) => data._id === kind).map(({ id }) => cancel(id)));
}

/** Reminds the patient to take a self-assessment again, six weeks after `startTime`. There is one for each kind. */
export async function createTestNotification(startTime: number, kind: TestKind): Promise<void> {
  await removeTestNotification(kind);
  NotifService.showScheduledNotification(
    undefined,
    strings.testNotificationTitle,
    strings.testNotificationMessage,
    { data: { _id: kind } },
    {},
    dayjs(startTime).add(WEEKS, 'week').toDate(),
  );
}

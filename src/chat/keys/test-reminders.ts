import dayjs from 'dayjs';
import { strings } from '@/foundation/strings';
import { type TestKind } from '@/foundation/store/types';
import { cancel, listScheduled } from '@/platform/notices';
import { NotifService } from '@/server/notifications';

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

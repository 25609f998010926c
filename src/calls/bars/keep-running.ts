import { type RootState, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { getDurationLabel } from '@/foundation/text';
import { startTask, stopTask } from '@/platform/background-task';
import { NotifService } from '@/server/notifications';
import { callSeconds } from '../audio/use-call-duration';

/**
 * Read again each time: the call may begin while the app is behind others, where no other task could be
 * started.
 */
function describe() {
  const { callStartTime } = store.getState().callAppointment;
  return callStartTime ? getDurationLabel(callSeconds(callStartTime)) : strings.waitingForSpecialist;
}

/** A call, also one that rings, or the meeting that the patient is in. */
function ongoing({ callAppointment, eventMeeting }: RootState) {
  const id = callAppointment.appointment?.id;
  if (id) {
    const notice = {
      taskName: 'ongoingCallTask',
      taskTitle: strings.ongoingCall,
      taskDesc: describe(),
      describe,
    };
    return { subject: id, notice };
  }
  const { eventId, eventName } = eventMeeting;
  if (!eventId) return undefined;
  const notice = { taskName: 'ongoingEventTask', taskTitle: eventName ?? '', taskDesc: strings.ongoingCall };
  return { subject: `${eventId} ${eventName}`, notice };
}

/** A phone can leave the notice of a task behind. */
const removeNotices = () =>
  NotifService.getDeliveredNotifications((notices) => {
    for (const { identifier, title, body } of notices) {
      if ([title, body].includes(strings.ongoingCall)) {
        NotifService.removeDeliveredNotificationById(identifier);
      }
    }
  });

let subject: string | undefined;

function follow() {
  const next = ongoing(store.getState());
  if (next?.subject === subject) return;
  subject = next?.subject;
  if (next) void startTask(next.notice);
  else void stopTask().then(removeNotices);
}

let isFollowing = false;

/**
 * Keeps the app alive on Android for as long as a call or meeting goes on. That outlasts the app's window, which the
 * patient may swipe away.
 */
export function keepRunning() {
  if (isFollowing) return;
  isFollowing = true;
  // A call that takes the place of another is cleared and set in one go. Behind other apps Android would start no new task.
  store.subscribe(() => queueMicrotask(follow));
  follow();
}

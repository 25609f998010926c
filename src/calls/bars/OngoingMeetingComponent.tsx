import { meetingStatus } from '@/calls/meeting/meeting-session';
import { navigate } from '@/foundation/navigation';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { OngoingBar } from './OngoingBar';
import { useTask } from './use-task';
import { useTopRoute } from './use-top-route';

/** Leads back to the meeting of an event that the patient is in. */
export function OngoingMeetingComponent() {
  const { show, eventId, eventName } = useAppSelector((state) => state.eventMeeting);
  useTask(eventId ? `${eventId} ${eventName}` : undefined, () => ({
    taskName: 'ongoingEventTask',
    taskTitle: eventName ?? '',
    taskDesc: strings.ongoingCall,
  }));
  const { name } = useTopRoute();
  // A call that rings is answered or declined first.
  if (!show || !eventId || name === 'incoming-call-screen') return null;
  const open = () =>
    navigate(
      'event-meeting',
      {
        eventId,
        callType: 'audio',
        initialStatus: meetingStatus.get() || 'PENDING',
        eventName: eventName ?? undefined,
      },
      { pop: true },
    );
  return <OngoingBar label={strings.goToMeetingScreen} onPress={open} />;
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { store, useAppSelector } from '@/foundation/store';
import { type EventHost, meetingUid, useEventSubscribers } from '@/server/events';
import { useRemoveScreen } from '../use-remove-screen';
import { meetingStatus, startMeeting } from './meeting-session';
import { attendeesIn, hostsIn } from './people';
import { useMeetingDevices } from './use-meeting-devices';

const isHeldNow = (eventId: string) => store.getState().eventMeeting.eventId === eventId;

/**
 * Takes the patient into the meeting for which the screen was opened, or back to it, and tells who is there. The meeting
 * goes on without its screen; the screen goes with the meeting. `hosts` is missing until the event is known.
 */
export function useEventMeetingData(hosts: EventHost[] | undefined) {
  const { eventId = '', eventName, callType, initialStatus = '' } = useRouteParams<'event-meeting'>();
  const { check, ...devices } = useMeetingDevices();
  const status = useSyncExternalStore(meetingStatus.watch, meetingStatus.get) || initialStatus;

  const begin = useEffectEvent(() => {
    const withCamera = callType === 'video';
    void startMeeting({ eventId, eventName, withCamera });
    void check(withCamera);
  });
  useEffect(() => begin(), [eventId]);

  const isHeld = useAppSelector(({ eventMeeting }) => eventMeeting.eventId === eventId);
  const remove = useEffectEvent(useRemoveScreen());
  useEffect(() => {
    // On its first run the meeting has just begun, and only the store knows it yet.
    if (!isHeld && !isHeldNow(eventId)) remove();
  }, [isHeld, eventId]);

  // The bar leads back from everywhere else.
  useFocusEffect(
    useCallback(() => {
      store.dispatch({ type: 'set-event-show', payload: false });
      return () => {
        if (isHeldNow(eventId)) store.dispatch({ type: 'set-event-show', payload: true });
      };
    }, [eventId]),
  );

  const user = useAppSelector(({ auth }) => auth.user?.user);
  const parties = useAppSelector(({ eventMeeting }) => eventMeeting.users);
  const { data: subscribers, isFetching, refetch } = useEventSubscribers(eventId);
  const ownUid = meetingUid(user?.id ?? '');
  const attendees = attendeesIn(parties, hosts, ownUid);

  // Somebody has joined the group after its members were asked for.
  const strangers = attendees
    .filter(({ uid }) => uid !== ownUid && !subscribers?.[uid])
    .map(({ uid }) => uid);
  const lookUp = useEffectEvent(() => {
    if (subscribers) void refetch();
  });
  const missing = strangers.join();
  useEffect(() => {
    if (missing) lookUp();
  }, [missing]);

  return {
    ...devices,
    eventId,
    status,
    own: parties[ownUid],
    hosts: hosts && hostsIn(parties, hosts),
    attendees: attendees.map((party) => ({
      ...party,
      isLocal: party.uid === ownUid,
      name: party.uid === ownUid ? user?.name : subscribers?.[party.uid]?.name,
    })),
    isLookingUp: isFetching,
  };
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useSyncExternalStore, useState } from 'react';
import { usePatient } from '@/foundation/here';
import { useRemoveScreen, useRouteParams } from '@/foundation/navigation/hooks';
import {
  getAndRequestCameraPermission,
  getAndRequestMicPermission,
  getCameraPermission,
} from '@/foundation/permissions';
import { store, useAppSelector } from '@/foundation/store';
import { softTap } from '@/platform/device';
import { type EventHost, meetingUid, useEventSubscribers } from '@/server/events';
import { meetingStatus, startMeeting, type Device, switchInMeeting } from './meeting-session';
import { attendeesIn, hostsIn } from './people';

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

  const user = usePatient();
  const parties = useAppSelector(({ eventMeeting }) => eventMeeting.users);
  const { data: subscribers, isFetching, refetch } = useEventSubscribers(eventId);
  const ownUid = meetingUid(user?.id ?? '');
  const attendees = attendeesIn(parties, hosts, ownUid);

  // People who have joined the group after its members were fetched.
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

const ask = { microphone: getAndRequestMicPermission, camera: getAndRequestCameraPermission };

/** The patient's microphone and camera, and the sheet for those who have refused them. */
function useMeetingDevices() {
  const [showPermissionModal, setShowPermissionModal] = useState(false);
  const [permissionType, setPermissionType] = useState<'mic' | 'camera'>('mic');

  const explain = (device: Device) => {
    setPermissionType(device === 'camera' ? 'camera' : 'mic');
    setShowPermissionModal(true);
  };

  /** The meeting begins whatever the answers are. */
  const check = async (withCamera: boolean) => {
    if (!(await ask.microphone())) explain('microphone');
    if (withCamera && !(await getCameraPermission())) explain('camera');
  };

  /** Asks first: what was refused can be allowed meanwhile. */
  const switchDevice = async (device: Device, isOn: boolean) => {
    if (isOn && !(await ask[device]())) return explain(device);
    if (await switchInMeeting(device, isOn)) softTap();
  };

  return { check, switchDevice, showPermissionModal, setShowPermissionModal, permissionType };
}

import { StackActions } from '@react-navigation/native';
import { signedInPatient } from '@/foundation/here';
import { getCurrentRoute, navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { type MeetingParty } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { showAlert } from '@/platform/alert';
import { playSignal } from '@/platform/audio';
import { callEngine } from '@/platform/call-engine';
import { makeWatched } from '@/platform/watched';
import { attendEvent, meetingUid } from '@/server/events';
import {
  callNotice,
  endCall,
  enterChannel,
  heldChannel,
  hideCallNotice,
  inTurn,
  showCallNotice,
} from '../session';
import { followHosts } from './follow-hosts';
import { knownPerson } from './people';

const ARRIVAL = require('@/assets/join-meeting.wav');

/** Parties reported within these milliseconds of the patient's own arrival were there before, and aren't announced. */
const ARRIVES_WITHIN = 1500;

/** "PENDING", "STARTED" or "ENDED", as the hosts of the held meeting have it; empty before they say so. */
export const meetingStatus = makeWatched('');

const updatePeerIds = (uid: number, newValue: Omit<MeetingParty, 'uid'>) =>
  void store.dispatch({ type: 'set-event-meeting-users', payload: { ...newValue, uid } });

function tell(eventId: string, uid: number, message: string) {
  const { name, isHost } = knownPerson(eventId, uid);
  // A new arrival doesn't replace the notice that the patient is reading.
  if (!name || callNotice.get().show) return;
  showCallNotice({ name, message: isHost ? `(${strings.host}) ${message}` : message });
}

const devices = {
  microphone: { field: 'hasAudio', turn: callEngine.setMicrophone },
  camera: { field: 'hasVideo', turn: callEngine.setCamera },
} as const;

export type Device = keyof typeof devices;

/** The patient's own entry shows what is really sent, also when the device refuses. */
export const switchInMeeting = (device: Device, isOn: boolean) =>
  inTurn(async () => {
    const { eventId } = store.getState().eventMeeting;
    const patientId = signedInPatient()?.id;
    if (!eventId || !patientId || heldChannel() !== eventId) return false;
    const { field, turn } = devices[device];
    const isDone = await turn(isOn);
    const isThere = heldChannel() === eventId;
    if (isThere && (isDone || isOn)) updatePeerIds(meetingUid(patientId), { [field]: isDone && isOn });
    return isThere && isDone;
  });

/** Says why the voices are gone. The group's chat does it by itself. */
async function leaveAsRemoved() {
  const route = getCurrentRoute()?.name;
  await endCall();
  if (route === 'event-meeting') navigationRef.dispatch(StackActions.popToTop());
  if (route !== 'event-chat') showAlert(strings.firedMessage);
}

async function leaveAsLost() {
  await endCall();
  showAlert(strings.someThingWentWrong);
}

type Meeting = { eventId: string; eventName?: string; withCamera?: boolean };

/** Takes the patient into the meeting of an event, with the microphone off, or back to it. */
export async function startMeeting({ eventId, eventName = '', withCamera = false }: Meeting) {
  const patientId = signedInPatient()?.id;
  if (!patientId || !isKey(eventId)) return;
  const uid = meetingUid(patientId);
  let arrivedAt = Infinity;
  let stopFollowing = () => {};
  store.dispatch({ type: 'set-event-id', payload: eventId, eventName });

  const outcome = await enterChannel({
    channel: eventId,
    uid,
    microphone: false,
    camera: false,
    listeners: {
      partyJoined(party) {
        updatePeerIds(party, { isOffline: false });
        if (Date.now() < arrivedAt + ARRIVES_WITHIN) return;
        playSignal(ARRIVAL);
        tell(eventId, party, strings.joinedTheCall);
      },
      partyLeft(party) {
        updatePeerIds(party, { isOffline: true });
        tell(eventId, party, strings.leftTheCall);
      },
      partySound: (party, hasAudio) => updatePeerIds(party, { hasAudio }),
      partyPicture: (party, hasVideo) => updatePeerIds(party, { hasVideo }),
      lost: () => void leaveAsLost(),
    },
    onEnded() {
      stopFollowing();
      meetingStatus.set('');
      hideCallNotice();
      // The patient may be on the way into another one.
      if (store.getState().eventMeeting.eventId === eventId) store.dispatch({ type: 'clear-event-meeting' });
    },
  });

  if (outcome === 'refused') await leaveAsLost();
  if (outcome !== 'joined') return;
  arrivedAt = Date.now();
  updatePeerIds(uid, { isOffline: false, hasAudio: false, hasVideo: false });
  void attendEvent(eventId).catch(() => {});
  stopFollowing = followHosts(eventId, patientId, {
    onStatus(status) {
      meetingStatus.set(status);
      if (status === 'ENDED') void endCall();
    },
    onRemoved: () => void leaveAsRemoved(),
    switchOff: (device) => switchInMeeting(device, false),
  });
  if (withCamera) await switchInMeeting('camera', true);
}

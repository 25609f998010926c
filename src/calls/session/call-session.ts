import { onEndCall, onStartCall } from '@/chat/call-log/call-log';
import { store } from '@/foundation/store';
import { type CallType } from '@/foundation/store/slices/call-appointment';
import { strings } from '@/foundation/strings';
import { callEngine } from '@/platform/call-engine';
import { systemCalls } from '@/platform/system-calls';
import { patchCallLog } from '@/server/chat';
import { enterChannel, leaveChannel } from './channel';
import { showCallNotice } from './notice';

export const CallUid = { consultant: 111, patient: 222, guest: 333, support: 444 } as const;

export type Call = {
  /** The appointment's id, or "admin" and the patient's id. */
  channelName: string;
  /** What was asked for; the parties' pictures decide what is shown. */
  callType: CallType;
  isFromAdmin?: boolean;
  /** Of a call that the servers keep a record of. */
  callLogId?: string | null;
};

type Party = { isOffline?: boolean; hasAudio?: boolean; hasVideo?: boolean };

export const updatePeerIds = (uid: number, newValue: Party) =>
  void store.dispatch({ type: 'set-call-users', payload: { uid, newValue } });

function nameOf(uid: number) {
  if (uid === CallUid.guest) return strings.guest;
  return uid === CallUid.consultant
    ? store.getState().callAppointment.appointment?.consultantName
    : undefined;
}

function tellOf(uid: number, message: string) {
  const name = nameOf(uid);
  if (name) showCallNotice({ name, message });
}

/** Takes the patient into a call, or back to the one that is held. */
export async function startCall({ channelName, callType, isFromAdmin = false, callLogId }: Call) {
  const isAudio = callType === 'audio';
  const { appointment } = store.getState().callAppointment;
  let hasConsultantJoined = false;

  const outcome = await enterChannel({
    channel: channelName,
    uid: CallUid.patient,
    // Both are switched on below, where it shows whether the device does it.
    microphone: false,
    camera: false,
    earpiece: isFromAdmin,
    listeners: {
      partyJoined(uid) {
        hasConsultantJoined ||= uid === CallUid.consultant;
        tellOf(uid, strings.joinedTheCall);
        updatePeerIds(uid, { isOffline: false });
        void onStartCall(isAudio, appointment);
        store.dispatch({ type: 'set-call-start-time', payload: Date.now() });
      },
      partyLeft(uid) {
        tellOf(uid, strings.leftTheCall);
        updatePeerIds(uid, { isOffline: true });
      },
      partySound: (uid, hasAudio) => updatePeerIds(uid, { hasAudio }),
      partyPicture: (uid, hasVideo) => updatePeerIds(uid, { hasVideo }),
    },
    onEnded() {
      store.dispatch({ type: 'clear-call-appointment' });
      void onEndCall(hasConsultantJoined, isAudio, appointment);
      void patchCallLog(callLogId, 'END').catch(() => {});
      systemCalls.endAll();
    },
  });

  if (outcome === 'refused') showCallNotice({ message: strings.someThingWentWrong });
  if (outcome !== 'joined') return;
  void patchCallLog(callLogId, 'START').catch(() => {});
  updatePeerIds(CallUid.patient, { isOffline: false });
  await Promise.all([switchMicrophone(true), isAudio ? undefined : switchCamera(true)]);
}

/** The own entry shows what is really sent, also when the device refuses. */
export async function switchMicrophone(isOn: boolean) {
  const isDone = await callEngine.setMicrophone(isOn);
  if (isDone || isOn) updatePeerIds(CallUid.patient, { hasAudio: isDone && isOn });
  return isDone;
}

export async function switchCamera(isOn: boolean) {
  const isDone = await callEngine.setCamera(isOn);
  if (isDone || isOn) updatePeerIds(CallUid.patient, { hasVideo: isDone && isOn });
  return isDone;
}

export const endCall = leaveChannel;

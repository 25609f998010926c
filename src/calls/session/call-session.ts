import { getCameraPermission, getMicPermission } from '@/foundation/permissions';
import { serverNow } from '@/foundation/server-time';
import { store } from '@/foundation/store';
import { type CallAppointmentAction, type CallType } from '@/foundation/store/slices/call-appointment';
import { type MeetingParty } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { callEngine } from '@/platform/call-engine';
import { systemCalls } from '@/platform/system-calls';
import { makeWatched } from '@/platform/watched';
import { patchCallLog } from '@/server/chat';
import { onEndCall, onStartCall } from './call-log';
import { enterChannel, heldChannel, leaveChannel } from './channel';
import { CallUid, setLevel, silenceAll } from './levels';
import { hideCallNotice, showCallNotice } from './notice';

export type Call = {
  /** The appointment's id, or "admin" and the patient's id. */
  channelName: string;
  /** What was asked for; the parties' pictures decide what is shown. */
  callType: CallType;
  isFromAdmin?: boolean;
  /** Only for a call that the servers keep a record of. */
  callLogId?: string | null;
};

type Holding = Extract<CallAppointmentAction, { type: 'set-call-appointment' }>;

/** The call that is held, as the store is told of it. One that rings meanwhile takes its place there. */
let held: Holding | undefined;

/** Since when the held call has had no connection. Its clock stands still, and another call may take its place. */
export const callLostAt = makeWatched<number | undefined>(undefined);

/** What the patient wants to send. What isn't allowed yet is switched on as soon as it is. */
const wanted = { microphone: true, camera: false };

const stored = () => store.getState().callAppointment;

function storedHolding(): Holding {
  const { appointment, isFromAdmin, callType, callLogId } = stored();
  return { type: 'set-call-appointment', payload: appointment, isFromAdmin, callType, callLogId };
}

const isSame = (one: Holding, other: Holding) =>
  one.isFromAdmin === other.isFromAdmin && one.payload?._id === other.payload?._id;

const updatePeerIds = (uid: number, newValue: Omit<MeetingParty, 'uid'>) =>
  void store.dispatch({ type: 'set-call-users', payload: { uid, newValue } });

function tell(uid: number, message: string) {
  const names: Partial<Record<number, string>> = {
    [CallUid.guest]: strings.guest,
    [CallUid.consultant]: stored().appointment?.consultantName,
  };
  const name = names[uid];
  if (name) showCallNotice({ name, message });
}

/** What is known of the parties holds for one joining only: each begins without parties and without sound. */
function forgetParties() {
  for (const { uid } of Object.values(stored().users)) {
    updatePeerIds(uid, { isOffline: true, hasAudio: undefined, hasVideo: undefined });
  }
}

/** The patient isn't heard, so the notice stays until they have joined again. */
function tellLoss(call: Call, message: string) {
  callLostAt.set(serverNow());
  forgetParties();
  showCallNotice({ message, hideIcon: true, tryAgain: () => void joinAgain(call) }, Infinity);
}

async function joinAgain(call: Call) {
  const [microphone, camera] = await Promise.all([getMicPermission(), getCameraPermission()]);
  if (await startCall(call)) await sendWanted({ microphone, camera });
}

/** Takes the patient into the call that the store holds, or back to it. True as long as they are in it. */
export async function startCall(call: Call) {
  const { channelName, callType, isFromAdmin = false, callLogId } = call;
  const isAudio = callType === 'audio';
  const own = storedHolding();
  const appointment = own.payload;
  const isAgain = heldChannel() === channelName;
  const wasIn = isAgain && stored().users.patientUid !== undefined;
  let hasConsultantJoined = wasIn && stored().users.consultantUid !== undefined;
  held = own;
  // An iPhone's own call screen can mute the call before the app has opened it.
  if (!isAgain) Object.assign(wanted, { microphone: !systemCalls.isMuted(), camera: !isAudio });
  if (callEngine.channel() !== channelName) {
    callLostAt.set(undefined);
    hideCallNotice();
    forgetParties();
  }

  const outcome = await enterChannel({
    channel: channelName,
    uid: CallUid.patient,
    // Both are switched on later, when it is known whether the patient allows it.
    microphone: false,
    camera: false,
    // Whoever has switched the loudspeaker off doesn't want others to hear the call after a lost connection either.
    earpiece: isAgain ? !callEngine.isLoudspeakerOn() : isFromAdmin,
    listeners: {
      partyJoined(uid) {
        hasConsultantJoined ||= uid === CallUid.consultant;
        tell(uid, strings.joinedTheCall);
        updatePeerIds(uid, { isOffline: false });
        void onStartCall(isAudio, appointment);
        store.dispatch({ type: 'set-call-start-time', payload: serverNow() });
      },
      partyLeft(uid) {
        tell(uid, strings.leftTheCall);
        updatePeerIds(uid, { isOffline: true });
      },
      partySound(uid, hasAudio) {
        if (!hasAudio) setLevel(uid, 0);
        updatePeerIds(uid, { hasAudio });
      },
      partyPicture: (uid, hasVideo) => updatePeerIds(uid, { hasVideo }),
      levels: (levels) => levels.forEach((level, uid) => setLevel(uid, level)),
      lost() {
        tellLoss(call, strings.connectionLost);
        // Else microphone and camera stay on without a call.
        void callEngine.leave();
      },
    },
    onEnded() {
      if (held && isSame(held, own)) held = undefined;
      callLostAt.set(undefined);
      silenceAll();
      hideCallNotice();
      const next = storedHolding();
      store.dispatch({ type: 'clear-call-appointment' });
      // The patient has answered another call, which begins without the parties of this one.
      if (!isSame(next, own)) store.dispatch(next);
      void onEndCall(hasConsultantJoined, isAudio, appointment);
      void patchCallLog(callLogId, 'END').catch(() => {});
      systemCalls.endAll();
    },
  });

  if (outcome === 'held') return true;
  if (outcome === 'left') return false;
  if (outcome === 'refused') {
    tellLoss(call, wasIn ? strings.connectionLost : strings.someThingWentWrong);
    return false;
  }
  if (!wasIn) void patchCallLog(callLogId, 'START').catch(() => {});
  updatePeerIds(CallUid.patient, { isOffline: false });
  return true;
}

/** Hangs up. Several callers at once end the call once. */
export const endCall = () => leaveChannel().catch(() => {});

/** A call without a connection keeps no other from coming. */
export const endLostCall = async () => {
  if (callLostAt.get() !== undefined) await endCall();
};

/** Forgets the call that rings. One that is held meanwhile stays as it was. */
export const forgetRinging = () => void store.dispatch(held ?? { type: 'clear-call-appointment' });

/** Ends the call of an appointment, held or ringing. */
export const endAppointmentCall = (channelName: string | undefined) =>
  heldChannel() === channelName ? endCall() : forgetRinging();

/** Devices take a moment to switch; the next press waits for it. */
let switching: Promise<unknown> = Promise.resolve();

export function inTurn<Result>(work: () => Promise<Result>) {
  const result = switching.then(work);
  switching = result.catch(() => {});
  return result;
}

const devices = {
  microphone: { field: 'hasAudio', turn: callEngine.setMicrophone },
  camera: { field: 'hasVideo', turn: callEngine.setCamera },
} as const;

type Device = keyof typeof devices;

/** Of the call; a meeting has switches of its own. */
const callChannel = () => (held ? heldChannel() : undefined);

/**
 * The patient's own entry shows what is really sent, also when the device refuses. What was pressed in a call that is
 * over by now switches nothing on in the next one.
 */
async function turn(device: Device, isOn: boolean, channel: string | undefined) {
  const isThere = () => channel !== undefined && callChannel() === channel;
  if (!isThere()) return false;
  const isDone = await devices[device].turn(isOn);
  if (!isThere()) return false;
  if (isDone || isOn) updatePeerIds(CallUid.patient, { [devices[device].field]: isDone && isOn });
  return isDone;
}

const switchDevice = (device: Device) => (isOn: boolean) => {
  const channel = callChannel();
  wanted[device] = isOn;
  return inTurn(() => turn(device, isOn, channel));
};

const turnMicrophone = switchDevice('microphone');
export const switchCamera = switchDevice('camera');

export async function switchMicrophone(isOn: boolean) {
  const isDone = await turnMicrophone(isOn);
  if (isDone) systemCalls.setMuted(!isOn);
  return isDone;
}

/** Does what was pressed on the phone's own call screen, or has it show that it couldn't be done. */
export async function followMute(isMuted: boolean) {
  const isOn = !isMuted && (await getMicPermission());
  // Who mutes the call again meanwhile must not be heard after all.
  if (systemCalls.isMuted() !== isMuted) return;
  await turnMicrophone(isOn);
  const isHeard = Boolean(stored().users.patientUid?.hasAudio);
  if (callChannel() && isHeard === isMuted) systemCalls.setMuted(!isHeard);
}

/** Sends what the patient wants to send and allows by now. */
export const sendWanted = (allowed: Record<Device, boolean>) =>
  inTurn(async () => {
    for (const device of ['microphone', 'camera'] as const) {
      const isSent = stored().users.patientUid?.[devices[device].field];
      if (allowed[device] && wanted[device] && !isSent) await turn(device, true, callChannel());
    }
  });

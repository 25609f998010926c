import { useEffect, useRef, useState } from 'react';
import { CallKeepPermissionModal } from '@/calls/background/CallKeepPermissionModal';
import { channelOf } from '@/calls/background/handle-accept-call';
import { prepareCalls } from '@/calls/background/prepare-calls';
import { heldChannel } from '@/calls/session';
import { useAppActive } from '@/foundation/app-active';
import { patientId, useUserId } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { isIos } from '@/platform/device';
import { SystemCallHost, systemCalls } from '@/platform/system-calls';
import { updatePatientApi } from '@/server/patient';
import { AnswerCover } from './AnswerCover';

/** Tells the servers how a call reaches this device. iPhones have an address of their own for calls. */
function useCallAddress(userId: string | undefined) {
  useEffect(() => {
    if (!userId) return undefined;
    const tell = (voipToken: string | null, deviceType: string) =>
      void updatePatientApi(userId, { voipToken, deviceType }).catch(() => {});
    if (!isIos) return tell(null, 'android');
    return systemCalls.onToken((token) => {
      if (!token) return;
      storage.set('push-token', token);
      tell(token, 'ios');
    });
  }, [userId]);
}

/** Asks for the phone's account until there is one. It looks again when the patient comes back from the settings. */
function useAccountQuestion(userId: string | undefined) {
  const isActive = useAppActive();
  const [isAsking, setAsking] = useState(false);
  const readyFor = useRef<string>(undefined);
  useEffect(() => {
    if (!userId || !isActive || readyFor.current === userId) return;
    void prepareCalls().then((outcome) => {
      if (outcome === 'ready') readyFor.current = userId;
      setAsking(outcome === 'no-account');
    });
  }, [userId, isActive]);
  return { show: isAsking, onClose: () => setAsking(false) };
}

/** A new window begins at the home, and no bar leads from there to a call with customer service. */
function returnToSupportCall() {
  const { isFromAdmin, callLogId } = store.getState().callAppointment;
  const channelName = heldChannel();
  if (!isFromAdmin || channelName !== channelOf(undefined, true, patientId())) return;
  navigate('call-screen', { channelName, callType: 'audio', isFromAdmin, callLogId: callLogId ?? undefined });
}

/** Makes the device ready for calls that come while the app is behind others or closed. */
export function CallHandler() {
  const userId = useUserId();
  useCallAddress(userId);
  const question = useAccountQuestion(userId);
  useEffect(returnToSupportCall, []);
  return (
    <>
      <SystemCallHost />
      <AnswerCover />
      <CallKeepPermissionModal {...question} />
    </>
  );
}

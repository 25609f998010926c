import { useEffect, useRef } from 'react';
import { patientId, pause, signedInPatient, usePatient } from '@/foundation/here';
import { type PatientUser, useAppSelector } from '@/foundation/store';
import { FCMService, forgetPushToken } from '@/server/notifications';
import { onForegroundMessage as listenInFront } from '@/platform/notices';
import { appAnalytics } from '@/platform/sinks';
import { handleForegroundMessage, startNotices } from './on-foreground-message';
import { onOpenNoti } from './on-opened';

/** Tells whether pushes reach this device now. */
async function startPushes(patient: PatientUser) {
  listenForCalls();
  try {
    const isReached = await FCMService.init(createNotificationListeners);
    if (signedInPatient()?.id === patient.id) setUserProperties(patient);
    return isReached;
  } catch {
    return false;
  }
}

/** Milliseconds before the second attempt. Each further pause is twice as long. */
const FIRST_PAUSE = 10_000;
const LONGEST_PAUSE = 600_000;

/** Registers with the server whenever the record changes, and tries again until pushes reach this device. */
function usePushes(patient: PatientUser | undefined, isOnline: boolean) {
  const startedFor = useRef<PatientUser>(undefined);
  useEffect(() => {
    if (!patient?.id) return removeNotificationListeners();
    if (startedFor.current === patient) return undefined;
    let isOver = false;
    const start = async () => {
      for (let wait = FIRST_PAUSE; !isOver; wait = Math.min(2 * wait, LONGEST_PAUSE)) {
        if (await startPushes(patient)) startedFor.current = patient;
        // Back online, this begins anew.
        if (startedFor.current === patient || !isOnline) return;
        await pause(wait);
      }
    };
    void start();
    return () => void (isOver = true);
  }, [patient, isOnline]);
}

/** Opens screens for the patient's pushes, and lets the servers know where to send them. */
export function PushNotificationWrapper() {
  const patient = usePatient();
  const isOnline = useAppSelector((state) => state.network.isConnected);
  usePushes(patient, isOnline);
  useEffect(() => {
    startNotices();
  }, []);

  const isSignedOut = !patient?.id;
  useEffect(() => {
    // Completes a sign-out that couldn't end the pushes, without a connection or because the app was closed.
    if (isSignedOut && isOnline) void forgetPushToken();
  }, [isSignedOut, isOnline]);
  return null;
}

let stop: (() => void) | undefined;

/** Called before push messaging starts: a call can ring while the servers learn of this device. */
function listenForCalls() {
  stop ??= listenInFront(handleForegroundMessage);
}

/** Each start of push messaging comes here, but the process only has one set of listeners. */
function createNotificationListeners() {
  // Getting the push token takes a while. The patient may have signed out meanwhile.
  if (!patientId()) return;
  listenForCalls();
  FCMService.subscribe(onOpenNoti, onOpenNoti);
}

/**
 * For the time without a patient. The listener of opened pushes stays and ignores what it hears. Without a
 * listener, the phone would keep a tapped push for the next patient.
 */
function removeNotificationListeners() {
  stop?.();
  stop = undefined;
}

function setUserProperties({ id, nationalIdVerified, isYaqeenVerified }: PatientUser) {
  appAnalytics.setUserId(id);
  appAnalytics.setUserProperty('patient_nationalIdVerified', String(Boolean(nationalIdVerified)));
  appAnalytics.setUserProperty('patient_id', id);
  appAnalytics.setUserProperty('patient_isYaqeenVerified', String(Boolean(isYaqeenVerified)));
}

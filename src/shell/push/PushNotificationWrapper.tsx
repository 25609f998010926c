import { useEffect } from 'react';
import { patientId, signedInPatient, usePatient } from '@/foundation/here';
import { type PatientUser, useAppSelector } from '@/foundation/store';
import { FCMService, forgetPushToken } from '@/server/notifications';
import { onForegroundMessage as listenInFront } from '@/platform/notices';
import { appAnalytics } from '@/platform/sinks';
import { handleForegroundMessage, startNotices } from './on-foreground-message';
import { onOpenNoti } from './on-opened';

async function startPushes(patient: PatientUser) {
  listenForCalls();
  try {
    await FCMService.init(createNotificationListeners);
    if (signedInPatient()?.id === patient.id) setUserProperties(patient);
  } catch {
    // A device without a push token gets no pushes; everything else works.
  }
}

/** Opens screens for the patient's pushes, and registers with the server again when the record changes. */
export function PushNotificationWrapper() {
  const patient = usePatient();
  useEffect(() => {
    startNotices();
  }, []);
  useEffect(() => {
    if (patient?.id) void startPushes(patient);
    else removeNotificationListeners();
  }, [patient]);

  const isSignedOut = !patient?.id;
  const isOnline = useAppSelector((state) => state.network.isConnected);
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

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

/** Turns pushes into screens for the signed-in patient, and tells the server anew when their record has changed. */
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
    // What the sign-out could not end, without a connection or because the app was closed, ends here.
    if (isSignedOut && isOnline) void forgetPushToken();
  }, [isSignedOut, isOnline]);
  return null;
}

let stop: (() => void) | undefined;

/** Begins before push messaging does: a call can ring while the servers are still being told of this device. */
function listenForCalls() {
  stop ??= listenInFront(handleForegroundMessage);
}

/** Every start of push messaging comes here; the process has one set of listeners all the same. */
function createNotificationListeners() {
  // Getting the push token takes a while, in which the patient may have signed out.
  if (!patientId()) return;
  listenForCalls();
  FCMService.subscribe(onOpenNoti, onOpenNoti);
}

/**
 * For the time without a patient. The listener of opened pushes stays, and passes over what it hears: without
 * one the phone would keep a tapped push for the next patient.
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

import { useEffect } from 'react';
import { type PatientUser, useAppSelector } from '@/foundation/store';
import { FCMService, forgetPushToken } from '@/server/notifications';
import { signedInPatient } from '@/shell/links/signed-in';
import { startNotices } from './display-local-notification';
import { createNotificationListeners, removeNotificationListeners } from './listeners';
import { setUserProperties } from './set-user-properties';

async function startPushes(patient: PatientUser) {
  try {
    await FCMService.init(createNotificationListeners);
    if (signedInPatient()?.id === patient.id) setUserProperties(patient);
  } catch {
    // A device without a push token gets no pushes; everything else works.
  }
}

/** Turns pushes into screens for the signed-in patient, and tells the server anew when their record has changed. */
export function PushNotificationWrapper() {
  const patient = useAppSelector((state) => state.auth.user?.user);
  useEffect(() => {
    startNotices();
  }, []);
  useEffect(() => {
    if (patient?.id) void startPushes(patient);
    else removeNotificationListeners();
  }, [patient]);

  const isNobody = !patient?.id;
  const isOnline = useAppSelector((state) => state.network.isConnected);
  useEffect(() => {
    // What the sign-out could not end, without a connection or because the app was closed, ends here.
    if (isNobody && isOnline) void forgetPushToken();
  }, [isNobody, isOnline]);
  return null;
}

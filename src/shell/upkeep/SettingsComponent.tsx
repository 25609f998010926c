import { useEffect } from 'react';
import { useUpdateCurrentAppointment } from '@/appointments/status/use-update-current-appointment';
import { useUpdateCallAppointment } from '@/calls/held-call/use-update-call-appointment';
import { webengage } from '@/foundation/analytics';
import { storage } from '@/foundation/storage';
import { useAppSelector } from '@/foundation/store';
import { isPhoneApp, platformName } from '@/platform/device';
import { appAnalytics } from '@/platform/sinks';
import { useUserId } from '@/server/account';
import { useInsuranceEligibility, useInsuranceList } from '@/server/insurance';
import { useSignInToFirebase } from '@/server/realtime';
import { refreshToken, setWebengageHashedData } from '@/server/session';
import { useOneDevice } from './use-one-device';

function useEngagementUser() {
  const id = useUserId();
  const name = useAppSelector((state) => state.auth.user?.user?.name);
  const email = useAppSelector((state) => state.auth.user?.user?.email);

  useEffect(() => {
    if (!id) return;
    webengage.user.login(id);
    if (isPhoneApp && platformName === 'android') webengage.user.setDevicePushOptIn(true);
    void setWebengageHashedData();
  }, [id]);

  useEffect(() => {
    if (!id) return;
    if (name) webengage.user.setFirstName(name);
    if (email) webengage.user.setEmail(email);
  }, [id, name, email]);
}

function useEligibilityProperty() {
  const { data: policies } = useInsuranceList({ enabled: Boolean(useUserId()) });
  const { data: result, isLoading } = useInsuranceEligibility(policies?.[0]?._id);
  const isEligible = Boolean(result);
  useEffect(() => {
    if (!isLoading) appAnalytics.setUserProperty('patient_eligible', String(isEligible));
  }, [isEligible, isLoading]);
}

/** Draws nothing: keeps the session alive and true for as long as somebody uses the app. */
export function SettingsComponent({ initialUserId }: { initialUserId: string | undefined }) {
  const id = useUserId();
  useSignInToFirebase();
  useUpdateCurrentAppointment();
  useUpdateCallAppointment();
  useEligibilityProperty();
  useEngagementUser();
  useOneDevice(initialUserId);

  useEffect(() => {
    // Pushes that arrive while the app is closed are for nobody until this is known.
    if (id && !storage.getString('myUserId')) storage.set('myUserId', id);
  }, [id]);

  useEffect(() => {
    void refreshToken();
  }, []);

  return null;
}

import { useEffect } from 'react';
import { useUpdateCallAppointment } from '@/calls/held-call/use-update-call-appointment';
import { webengage } from '@/foundation/analytics';
import { isStaging } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { useUserId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { useAppSelector } from '@/foundation/store';
import { isPhoneApp, platformName } from '@/platform/device';
import { onValue } from '@/platform/realtime';
import { appAnalytics } from '@/platform/sinks';
import { useInsuranceEligibility, useInsuranceList } from '@/server/insurance';
import { useFirebaseListener, useSignInToFirebase } from '@/server/realtime';
import {
  getCustomUniqueId,
  logout,
  refreshToken,
  registerDeviceIdToFirebase,
  setWebengageHashedData,
} from '@/server/session';
import { useUpdateCurrentAppointment } from '@/shared/sessions/live-status';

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

/** Draws nothing. Keeps the session's token, its device and its user properties up to date. */
export function SettingsComponent({ initialUserId }: { initialUserId: string | undefined }) {
  const id = useUserId();
  useSignInToFirebase();
  useUpdateCurrentAppointment();
  useUpdateCallAppointment();
  useEligibilityProperty();
  useEngagementUser();
  useOneDevice(initialUserId);

  useEffect(() => {
    // Pushes that arrive while the app is closed are dropped unless this is stored.
    if (id && !storage.getString('myUserId')) storage.set('myUserId', id);
  }, [id]);

  useEffect(() => {
    void refreshToken();
  }, []);

  return null;
}

/** The patient for whom this device claims to be the only one, until the database has the claim. */
const CLAIM = '@deviceClaim';

/**
 * Only the device that signed in last keeps the patient. Every other one signs out when it sees another id
 * than its own. A restored session only listens, so it can't push out a device that signed in later, unless
 * the app was closed before it could make its own claim.
 */
export function useOneDevice(initialUserId: string | undefined) {
  const userId = useUserId();

  useEffect(() => {
    if (userId && userId !== initialUserId) storage.set(CLAIM, userId);
  }, [userId, initialUserId]);

  useFirebaseListener(() => {
    if (isStaging || !userId) return undefined;
    let isOver = false;
    let detach: (() => void) | undefined;

    const compare = async (owner: string | null) => {
      const own = await getCustomUniqueId();
      if (!isOver && owner && own && owner !== own) void logout();
    };
    const isOutstanding = () => storage.getString(CLAIM) === userId;
    registerDeviceIdToFirebase(userId, !isOutstanding()).then(
      () => {
        if (isOutstanding()) storage.delete(CLAIM);
        if (!isOver) detach = onValue<string>(`${envConfig.USER_DEVICE_ID}/${userId}`, compare);
      },
      () => {},
    );
    return () => {
      isOver = true;
      detach?.();
    };
  }, [userId]);
}

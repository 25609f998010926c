import { useEffect } from 'react';
import { isStaging } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { storage } from '@/foundation/storage';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useFirebaseListener } from '@/server/realtime';
import { getCustomUniqueId, logout, registerDeviceIdToFirebase } from '@/server/session';

/** The patient whose one device this becomes, from the sign-in until the database has taken it. */
const CLAIM = '@deviceClaim';

/**
 * The device that signed in last keeps the patient; every other one signs out when it sees another id than its own.
 * A session that was restored only listens, so it can't push out a device that signed in after it, unless the app was
 * closed before it could make its own claim.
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

import { isStaging } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { onValue } from '@/platform/realtime';
import { useUserId } from '@/server/account';
import { useFirebaseListener } from '@/server/realtime';
import { getCustomUniqueId, logout, registerDeviceIdToFirebase } from '@/server/session';

/**
 * The device that signed in last keeps the patient; every other one signs out when it sees another id than its own.
 * A session that was restored only listens, so it can't push out a device that signed in after it.
 */
export function useOneDevice(initialUserId: string | undefined) {
  const userId = useUserId();

  useFirebaseListener(() => {
    if (isStaging || !userId) return undefined;
    let isOver = false;
    let detach: (() => void) | undefined;

    const compare = async (owner: string | null) => {
      const own = await getCustomUniqueId();
      if (!isOver && owner && own && owner !== own) void logout();
    };
    registerDeviceIdToFirebase(userId, initialUserId === userId).then(
      () => {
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

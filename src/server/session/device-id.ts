import { envConfig } from '@/foundation/env-config';
import { storage } from '@/foundation/storage';
import { getUniqueId } from '@/platform/device';
import { setValue } from '@/platform/realtime';

const KEY = '@uniqueId';

/** The id that this device is known by, or null when the system gives none. */
export async function getCustomUniqueId(): Promise<string | null> {
  try {
    const known = storage.getString(KEY);
    if (known) return known;
    const id = await getUniqueId();
    if (!id || id === 'unknown') return null;
    storage.set(KEY, id);
    return id;
  } catch {
    return null;
  }
}

/** Makes this the patient's only device. Other devices sign out when they see another id than their own. */
export async function registerDeviceIdToFirebase(userId: string | undefined, skip?: boolean): Promise<void> {
  if (!userId || skip) return;
  const id = await getCustomUniqueId();
  if (id) await setValue(`${envConfig.USER_DEVICE_ID}/${userId}`, id);
}

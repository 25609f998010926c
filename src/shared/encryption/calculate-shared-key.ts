import { cacheStorage, storage } from '@/foundation/storage';

/**
 * The key of the chats with a consultant, or null while this device lacks the patient's keys or the
 * consultant's. Never rejects: a chat that opens without a key computes it itself.
 */
export async function calculateSharedKey(consultantId: string): Promise<string | null> {
  try {
    const consultantKey = await cacheStorage.get(consultantId);
    const privateKey = storage.getString('@privateKey');
    if (!consultantKey || !privateKey || !storage.getString('@pubKey')) return null;
    const { sharedSecret } = await import('./key-agreement');
    return sharedSecret(privateKey, consultantKey);
  } catch {
    return null;
  }
}

import { storage } from '@/foundation/storage';
import { keysAtRest } from './key-pair';

/**
 * A patient who has just signed in may be quicker than the key servers. The identity would go out unsealed, so the
 * patient waits for them, at a button that shows it, and has to try again later when a server is in trouble.
 */
const KEYS_MAY_TAKE = 15_000;

/**
 * Seals and opens the fields of the patient's identity, or nothing for a patient without keys. Their key is the
 * secret that the patient's two halves share with each other. Throws when a half is missing or can't be read, and as
 * long as the servers haven't given them.
 */
export async function identityCipher() {
  await keysAtRest(KEYS_MAY_TAKE);
  const privateKey = storage.getString('@privateKey');
  if (!privateKey) return undefined;
  const [{ sharedSecret }, { encrypt, decrypt }] = await Promise.all([
    import('@/shared/encryption/key-agreement'),
    import('@/shared/encryption/envelope'),
  ]);
  const key = sharedSecret(privateKey, storage.getString('@pubKey') ?? '');
  return {
    seal: (text: string | undefined) => encrypt(key, text),
    open: (envelope: string | undefined) => decrypt(key, envelope),
  };
}

export type IdentityCipher = NonNullable<Awaited<ReturnType<typeof identityCipher>>>;

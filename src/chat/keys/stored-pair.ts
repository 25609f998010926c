import { type KeyPair } from '@/chat/encryption/key-agreement';
import { storage } from '@/foundation/storage';
import { openStore } from '@/platform/storage';

/**
 * The public half of a patient's new pair, from the moment that its private half goes to the key server until both are
 * up. It outlasts a sign-out in between: the two halves that the servers hold then don't belong together.
 */
const unfinished = openStore('halvio-unfinished-keys');

export function storedKeyPair(): KeyPair | undefined {
  const privateKey = storage.getString('@privateKey');
  const publicKey = storage.getString('@pubKey');
  return privateKey && publicKey ? { privateKey, publicKey } : undefined;
}

export function storeKeyPair({ privateKey, publicKey }: KeyPair) {
  storage.set('@privateKey', privateKey);
  storage.set('@pubKey', publicKey);
}

export const unfinishedPublicKey = {
  get: (patientId: string) => unfinished.getString(patientId),
  set: (patientId: string, publicKey: string) => unfinished.set(patientId, publicKey),
  delete: (patientId: string) => unfinished.delete(patientId),
};

/**
 * When the key server first said that it has no private key of a patient who had one. It outlasts restarts and a
 * sign-out: the count would begin anew with each of them.
 */
export const missingSince = {
  get: (patientId: string) => Number(unfinished.getString(`missing ${patientId}`)) || undefined,
  set: (patientId: string, moment: number) => unfinished.set(`missing ${patientId}`, String(moment)),
  delete: (patientId: string) => unfinished.delete(`missing ${patientId}`),
};

import { type KeyPair } from '@/chat/encryption/key-agreement';
import { storage } from '@/foundation/storage';

/** The public half of a new pair, from the moment that its private half goes to the key server until both are up. */
const UNFINISHED = '@unfinishedPubKey';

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
  get: () => storage.getString(UNFINISHED),
  set: (publicKey: string) => storage.set(UNFINISHED, publicKey),
  delete: () => storage.delete(UNFINISHED),
};

import { isAxiosError } from 'axios';
import { type KeyPair } from '@/chat/encryption/key-agreement';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { queryClient } from '@/server/query';
import { getMyPrivateKey, getMyPublicKey, setMyPrivateKey, setMyPublicKey } from './requests';

const LONGEST_PAUSE = 60_000;

const sleep = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const isSignedIn = (patientId: string) => store.getState().auth.user?.user?.id === patientId;

export function storedKeyPair(): KeyPair | undefined {
  const privateKey = storage.getString('@privateKey');
  const publicKey = storage.getString('@pubKey');
  return privateKey && publicKey ? { privateKey, publicKey } : undefined;
}

/** The key that a server holds; nothing only when it says that it has none. */
async function heldKey(name: 'private-key' | 'public-key', request: () => Promise<string>) {
  try {
    return await queryClient.fetchQuery({
      queryKey: [name],
      queryFn: request,
      staleTime: 0,
      gcTime: 0,
      meta: { persist: false },
    });
  } catch (failure) {
    if (isAxiosError(failure) && failure.response?.status === 404) return undefined;
    throw failure;
  }
}

/**
 * Reads both halves from their servers, again and again until they are there. A new pair is made only for a patient
 * whom the key server knows no private key of: any other would lock the patient out of every earlier message.
 */
async function fetchKeyPair(patientId: string): Promise<KeyPair | undefined> {
  let made: KeyPair | undefined;
  for (let pause = 500; isSignedIn(patientId); pause = Math.min(2 * pause, LONGEST_PAUSE)) {
    try {
      const [privateKey, publicKey] = await Promise.all([
        heldKey('private-key', () => getMyPrivateKey(patientId)),
        heldKey('public-key', () => getMyPublicKey(patientId)),
      ]);
      if (privateKey && publicKey) return { privateKey, publicKey };

      const agreement = await import('@/chat/encryption/key-agreement');
      made ??= privateKey
        ? { privateKey, publicKey: agreement.publicKeyOf(privateKey) }
        : agreement.newKeyPair();
      if (!isSignedIn(patientId)) return undefined;
      // In this order a private key on its server always has its match, should the app be closed in between.
      await setMyPublicKey(patientId, made.publicKey);
      if (!privateKey) await setMyPrivateKey(patientId, made.privateKey);
    } catch {
      // Nobody waits at the screen for this; the next round tries it again.
    }
    await sleep(pause);
  }
  return undefined;
}

let running: { patientId: string; pair: Promise<KeyPair | undefined> } | undefined;

async function fetchAndStore(patientId: string) {
  const pair = await fetchKeyPair(patientId);
  if (running?.patientId === patientId) running = undefined;
  // Keys that come after the sign-out would fall to the next patient.
  if (!pair || !isSignedIn(patientId)) return undefined;
  storage.set('@privateKey', pair.privateKey);
  storage.set('@pubKey', pair.publicKey);
  return pair;
}

/**
 * The signed-in patient's keys, from this device or else from the servers. Whoever asks while they are fetched joins
 * in, so that two pairs are never made at once. Nothing when the patient signs out before.
 */
export async function ensureKeyPair(patientId: string): Promise<KeyPair | undefined> {
  const stored = storedKeyPair();
  if (stored) return stored;
  if (running?.patientId !== patientId) running = { patientId, pair: fetchAndStore(patientId) };
  return running.pair;
}

/** Settles once no keys are on their way to this device, at the latest after the given time. */
export async function keysAtRest(milliseconds: number) {
  if (running) await Promise.race([running.pair, sleep(milliseconds)]);
}

import { pause, signedInPatient } from '@/foundation/here';
import { type KeyPair } from '@/shared/encryption/key-agreement';
import { serverNow } from '@/foundation/server-time';
import { storage } from '@/foundation/storage';
import { openStore } from '@/platform/storage';
import { heldPrivateKey, heldPublicKey, setMyPrivateKey, setMyPublicKey } from '@/server/chat';

const LONGEST_PAUSE = 60_000;

export const isSignedIn = (patientId: string) => signedInPatient()?.id === patientId;

/** A patient's private key counts as lost once the key server has lacked it for a day, in milliseconds. */
const LOST_AFTER = 86_400_000;

/** Whether a private key that was there once won't come back. A server in trouble may say so for hours. */
function isLost(patientId: string) {
  const since = missingSince.get(patientId);
  if (since === undefined) missingSince.set(patientId, serverNow());
  return since !== undefined && serverNow() - since >= LOST_AFTER;
}

/**
 * Reads both halves from their servers, again and again until they are there. A new pair locks the patient out of every
 * earlier message on all devices, so a patient who has had one gets another only when it is lost for certain.
 */
async function fetchKeyPair(patientId: string): Promise<KeyPair | undefined> {
  let made: KeyPair | undefined;
  for (let wait = 300; isSignedIn(patientId); wait = Math.min(2 * wait, LONGEST_PAUSE)) {
    try {
      const [privateKey, publicKey] = await Promise.all([
        heldPrivateKey(patientId),
        heldPublicKey(patientId),
      ]);
      const unfinished = unfinishedPublicKey.get(patientId);
      if (privateKey) missingSince.delete(patientId);
      if (privateKey && publicKey && !unfinished) return { privateKey, publicKey };

      const { newKeyPair, publicKeyOf } = await import('@/shared/encryption/key-agreement');
      if (!isSignedIn(patientId)) return undefined;
      if (privateKey) {
        const match = publicKeyOf(privateKey);
        // Another device may have put up a pair of its own meanwhile; that one stands.
        if (!publicKey || unfinished === match) await setMyPublicKey(patientId, match);
        unfinishedPublicKey.delete(patientId);
      } else if (!(publicKey || signedInPatient()?.encrypted) || isLost(patientId)) {
        made ??= newKeyPair();
        unfinishedPublicKey.set(patientId, made.publicKey);
        // The public half that consultants write with stays until the new private one is safe.
        await setMyPrivateKey(patientId, made.privateKey);
        await setMyPublicKey(patientId, made.publicKey);
        unfinishedPublicKey.delete(patientId);
      }
    } catch {
      // No screen waits for this; the next round tries it again.
    }
    await pause(wait);
  }
  return undefined;
}

let running: { patientId: string; pair: Promise<KeyPair | undefined> } | undefined;

async function fetchAndStore(patientId: string) {
  const pair = await fetchKeyPair(patientId);
  if (running?.patientId === patientId) running = undefined;
  // Keys that come after the sign-out would fall to the next patient.
  if (!pair || !isSignedIn(patientId)) return undefined;
  storeKeyPair(pair);
  return pair;
}

/**
 * The signed-in patient's keys, from this device or else from the servers. Callers that come while they are fetched join
 * in, so that two pairs are never made at once. Nothing when the patient signs out before.
 */
export async function ensureKeyPair(patientId: string): Promise<KeyPair | undefined> {
  const stored = storedKeyPair();
  if (stored) return stored;
  if (running?.patientId !== patientId) running = { patientId, pair: fetchAndStore(patientId) };
  return running.pair;
}

/** Settles once no keys are on their way to this device, and rejects when they take longer than the given time. */
export async function keysAtRest(milliseconds: number) {
  if (running) await Promise.race([running.pair, pause(milliseconds)]);
  if (running) throw new Error('The keys are still on their way.');
}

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

function storeKeyPair({ privateKey, publicKey }: KeyPair) {
  storage.set('@privateKey', privateKey);
  storage.set('@pubKey', publicKey);
}

export const unfinishedPublicKey = {
  get: (patientId: string) => unfinished.getString(patientId),
  set: (patientId: string, publicKey: string) => unfinished.set(patientId, publicKey),
  delete: (patientId: string) => unfinished.delete(patientId),
};

/**
 * When the key server first said that it has no private key of a patient who had one. It outlasts restarts
 * and a sign-out: the count would begin again with each of them.
 */
export const missingSince = {
  get: (patientId: string) => Number(unfinished.getString(`missing ${patientId}`)) || undefined,
  set: (patientId: string, moment: number) => unfinished.set(`missing ${patientId}`, String(moment)),
  delete: (patientId: string) => unfinished.delete(`missing ${patientId}`),
};

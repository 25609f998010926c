import { olderStore, type OlderStore } from '@/platform/older-store';
import { openStore } from '@/platform/storage';
import { patientOf, rootKey } from './root-record';
import { queryStore, rootStore, storage } from './stores';

const queriesKey = 'REACT_QUERY_OFFLINE_CACHE';

/** Survives a sign-out: "copied" once nothing more is to be taken from the older store, "cleared" when it is empty. */
const progress = openStore('halvio-migration', queryStore.clearAll);
const stage = () => progress.getString('stage');
const copiedMark = (key: string) => `copied:${key}`;

export const hasMigratedFromAsyncStorage = !olderStore || stage() === 'cleared';

const ownerOf = (key: string) => {
  if (key === rootKey) return rootStore;
  return key === queriesKey ? queryStore : storage;
};

async function copy(older: OlderStore, key: string) {
  if (progress.getString(copiedMark(key))) return;
  const owner = ownerOf(key);
  const value = await older.get(key);
  const held = owner.getString(key);
  // A start without the older record leaves one in which nobody is signed in.
  const missing = held === undefined || (key === rootKey && !patientOf(held));
  if (value !== null && missing) owner.set(key, value);
  progress.set(copiedMark(key), 'true');
}

async function copyAll(older: OlderStore) {
  const held = patientOf(rootStore.getString(rootKey));
  const earlier = held && patientOf(await older.get(rootKey).catch(() => null));
  // Another patient has signed in since a copy failed; the values left over are not theirs.
  if (earlier && earlier !== held) return;

  const failures: unknown[] = [];
  for (const key of await older.getAllKeys()) {
    try {
      await copy(older, key);
    } catch (error) {
      // The server gives its replies again; their record may have grown too large for the older store to read.
      if (key !== queriesKey) failures.push(error);
    }
  }
  if (failures.length) throw failures[0];
}

/** For sign-out too: what could not be copied belongs to the patient who leaves. */
export async function clearOlderStore() {
  progress.set('stage', 'copied');
  try {
    await olderStore?.clear();
    progress.clearAll();
    progress.set('stage', 'cleared');
  } catch {
    // Tried again at the next start; nothing comes back from it in the meantime.
  }
}

/**
 * Brings over what earlier versions stored. When a value cannot be copied it rejects and leaves the older store
 * as it is; the next start copies what is still missing.
 */
export async function migrateFromAsyncStorage() {
  if (!olderStore) return;
  if (stage() !== 'copied') await copyAll(olderStore);
  await clearOlderStore();
}

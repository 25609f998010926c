import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { settleUnsaved } from '@/foundation/unsaved';
import { SENT } from '@/server/payments/kept-under';

/** The patient whose session has expired, until somebody signs in. */
const AWAITED = '@awaitedPatient';

/** Somebody has come to sign in again. */
export const isPatientAwaited = () => Boolean(storage.getString(AWAITED));

const openPayments = () => storage.getAllKeys().filter((name) => name.startsWith(SENT));

/** Empties the storage, but for what an awaited patient must find again. */
export function clearStorage(awaited: string | undefined) {
  const lasting = awaited ? openPayments().map((name) => [name, storage.getString(name)!] as const) : [];
  storage.clearAll();
  for (const [name, value] of lasting) storage.set(name, value);
  if (awaited) storage.set(AWAITED, awaited);
}

/** For a start and a sign-in: an awaited patient who is back finds what they left, and nobody else does. */
export function settleReturn() {
  const awaited = storage.getString(AWAITED);
  const id = store.getState().auth.user?.user?.id;
  settleUnsaved(awaited);
  if (!awaited || !id) return;
  storage.delete(AWAITED);
  if (id !== awaited) openPayments().forEach(storage.delete);
}

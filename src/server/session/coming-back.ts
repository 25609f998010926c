import { patientId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { settleUnsaved } from '@/foundation/unsaved';
import { AWAITED_SESSIONS, SEEN_VAIN_WAITS, SENT } from '@/server/payments/kept-under';

/** The id of the patient whose session has expired, until the next sign-in. */
const AWAITED = '@awaitedPatient';

/** Whether a patient whose session expired hasn't signed in again yet. */
export const isPatientAwaited = () => Boolean(storage.getString(AWAITED));

const openPayments = () =>
  storage
    .getAllKeys()
    .filter((name) => name.startsWith(SENT) || name === AWAITED_SESSIONS || name === SEEN_VAIN_WAITS);

/** Empties the storage, except for what a patient must find when they sign in again. */
export function clearStorage(awaited: string | undefined) {
  const lasting = awaited ? openPayments().map((name) => [name, storage.getString(name)!] as const) : [];
  storage.clearAll();
  for (const [name, value] of lasting) storage.set(name, value);
  if (awaited) storage.set(AWAITED, awaited);
}

/** Gives patients who sign in again what their expired session left, and removes it for anybody else. */
export function settleReturn() {
  const awaited = storage.getString(AWAITED);
  const id = patientId();
  settleUnsaved(awaited);
  if (!awaited || !id) return;
  storage.delete(AWAITED);
  if (id !== awaited) openPayments().forEach(storage.delete);
}

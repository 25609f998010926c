import { onlineManager } from '@tanstack/react-query';
import { within } from '@/foundation/here';
import { RealtimeError } from '@/platform/realtime';
import { NotConfirmedError, OfflineError } from '@/server/failures';
import { signInToFirebase } from './sign-in';

/** Milliseconds. Without a connection the database would hold a write back for ever. */
const WRITE_WITHIN = 15_000;

const inTime = (written: Promise<void>) => within(WRITE_WITHIN, written, () => new NotConfirmedError());

const isRefused = (failure: unknown) =>
  failure instanceof RealtimeError && failure.code === 'database/permission-denied';

/** Writes into the realtime database once it knows the patient. After a refusal it signs in again, once. */
export async function writeAsPatient(patientId: string, write: () => Promise<void>): Promise<void> {
  if (!onlineManager.isOnline()) throw new OfflineError();
  await signInToFirebase(patientId);
  try {
    await inTime(write());
  } catch (failure) {
    if (!isRefused(failure)) throw failure;
    await signInToFirebase(patientId, true);
    await inTime(write());
  }
}

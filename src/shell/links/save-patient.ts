import { type PatientUser, store } from '@/foundation/store';
import { UpdatePatientProfileAPI } from '@/server/patient';
import { signedInPatient } from './signed-in';

/** Nobody waits for it: what the server didn't take is asked or shown once more another time. */
export async function savePatient(change: Partial<PatientUser>) {
  const id = signedInPatient()?.id;
  if (!id) return;
  try {
    await UpdatePatientProfileAPI(id, change);
    if (signedInPatient()?.id === id) store.dispatch({ type: 'update-user-info', payload: change });
  } catch {
    // The record stays as it was, here and there.
  }
}

import { signedInPatient } from '@/foundation/here';
import { type PatientUser, store } from '@/foundation/store';
import { type PatientChange, updatePatientApi } from './requests';

/** The server may hold these sealed, while this device reads them in plain. The identity sheets keep them in step. */
const IDENTITY = ['id', 'nationalId', 'fullName', 'fullNameEn', 'date_of_birth', 'age', 'encrypted'];

/** Lays what a reply says of a patient over the stored one. Ignores replies for a patient who has signed out. */
export function updateStoredPatient(patientId: string, reply: PatientChange) {
  if (signedInPatient()?.id !== patientId) return;
  const known = Object.entries(reply).filter(([name]) => !IDENTITY.includes(name));
  store.dispatch({ type: 'update-user-info', payload: Object.fromEntries(known) as Partial<PatientUser> });
}

/**
 * Changes the signed-in patient's record, on the server and then here; a guest has none. Failures pass as they are.
 */
export async function savePatient(change: PatientChange): Promise<void> {
  const id = signedInPatient()?.id;
  if (!id) return;
  const [saved] = await updatePatientApi(id, change);
  // The rest of the reply may come in another form than at the sign-in, such as the company as a record.
  const sent = Object.entries(saved ?? {}).filter(([name]) => name in change);
  updateStoredPatient(id, { ...change, ...Object.fromEntries(sent) });
}

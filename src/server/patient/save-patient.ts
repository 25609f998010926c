import { signedInPatient } from '@/foundation/here';
import { type PatientUser, store } from '@/foundation/store';
import { persistently } from '@/server/query';
import { type PatientChange, updatePatientApi } from './requests';

/** The server may have these encrypted, and this device readable. The identity sheets update both. */
const IDENTITY = ['id', 'nationalId', 'fullName', 'fullNameEn', 'date_of_birth', 'age', 'encrypted'];

/** Adds a reply about a patient to the stored record. Ignored if that patient has signed out. */
export function updateStoredPatient(patientId: string, reply: PatientChange) {
  if (signedInPatient()?.id !== patientId) return;
  const known = Object.entries(reply).filter(([name]) => !IDENTITY.includes(name));
  store.dispatch({ type: 'update-user-info', payload: Object.fromEntries(known) as Partial<PatientUser> });
}

/** Changes the signed-in patient's record, on the server and then here. A guest has none. Failures pass. */
export async function savePatient(change: PatientChange): Promise<void> {
  const id = signedInPatient()?.id;
  if (!id) return;
  const [saved] = await persistently(() => updatePatientApi(id, change), 3);
  // Other fields may have another form than at the sign-in. The company, for instance, is a record.
  const sent = Object.entries(saved ?? {}).filter(([name]) => name in change);
  updateStoredPatient(id, { ...change, ...Object.fromEntries(sent) });
}

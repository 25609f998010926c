import { webengage } from '@/foundation/analytics';
import { store } from '@/foundation/store';
import { asRecord, asText } from '@/server/app-types';
import { http } from '@/server/client';

const patientId = () => store.getState().auth.user?.user?.id;

/** Gives the engagement service the patient's address and number as the server's hashes, once for each session. */
export async function setWebengageHashedData(force = false): Promise<void> {
  if (store.getState().auth.isWebengageHashedDataSaved && !force) return;
  const patient = patientId();
  try {
    const { data } = await http.post<unknown>('v2.0/api/marketing-campaigns/encrypt-patient-data');
    if (patient !== patientId()) return;
    const email = asText(asRecord(data).email);
    const phone = asText(asRecord(data).phone);
    if (email) webengage.user.setHashedEmail(email);
    if (phone) webengage.user.setHashedPhone(phone);
    if (email || phone) store.dispatch({ type: 'set-is-webengage-hashed-data-saved', payload: true });
  } catch {
    // The flag stays as it was, so the next start asks again.
  }
}

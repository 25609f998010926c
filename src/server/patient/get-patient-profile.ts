import { notePatient, patientId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { getPatintProfileData } from './requests';

/** The questionnaire has come up by itself once. */
const OPENED = '@isPatientProfileOpened';

/**
 * Loads the patient's answers into the store, and gives null when that fails. With `navigate` it asks only until the
 * questionnaire was offered, and offers it to a patient without answers; it may answer false when it is a bad moment.
 */
export async function getPatientProfile(navigate?: (route: 'to-patient-questions') => boolean | void) {
  if (!patientId() || (navigate && storage.getString(OPENED))) return undefined;
  const isSamePatient = notePatient();
  try {
    const { data: profile } = await getPatintProfileData();
    if (!isSamePatient()) return null;
    if (profile) store.dispatch({ type: 'set-user-profile-whole-app', payload: profile });
    else if (navigate && navigate('to-patient-questions') !== false) storage.set(OPENED, 'true');
    return profile ?? undefined;
  } catch {
    return null;
  }
}

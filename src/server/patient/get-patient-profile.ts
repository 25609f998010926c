import { notePatient, patientId } from '@/foundation/here';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { getPatintProfileData } from './requests';

/** Set when the questionnaire has opened by itself, which it does once. */
const OPENED = '@isPatientProfileOpened';

/**
 * Loads the patient's answers into the store. Gives null if that fails. With `navigate` it also offers the
 * questionnaire, once, to a patient without answers. `navigate` returns false if this is a bad moment.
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

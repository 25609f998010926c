import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { store } from '@/foundation/store';
import { type Fields } from '@/server/app-types';
import { getPatientProfile, updatePatientApi, updateStoredPatient, useSaveProfile } from '@/server/patient';
import { completeAnswers } from './questions';

/** Saves the personal questions. It answers whether that has worked; a second press while it runs does nothing. */
export function useSaveAnswers(onFailure: (failure: unknown) => void) {
  const { mutateAsync } = useSaveProfile();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (known: Fields, answersOver: (stored: Fields) => Fields): Promise<boolean> => {
    const id = store.getState().auth.user?.user.id;
    if (isSaving || !id) return false;
    setIsSaving(true);
    try {
      await mutateAsync({ answers: (stored) => completeAnswers({ ...stored, ...answersOver(stored) }) });
      const mark = { hasBasicPatientProfileData: true };
      // The answers are safe. The mark only saves the patient from being asked to begin.
      updatePatientApi(id, mark).catch(() => {});
      updateStoredPatient(id, mark);
      // Until this is over, the questions are still in view: what was answered now would be lost with them.
      await getPatientProfile();
    } catch (failure) {
      onFailure(failure);
      return false;
    } finally {
      setIsSaving(false);
    }
    const { yearOfBirth, gender } = { ...known, ...answersOver(known) };
    report(patientProfileEvents.questionsAnswered, {
      birthYear: (yearOfBirth as number) ?? null,
      gender: (gender as string) ?? null,
    });
    return true;
  };
  return { isSaving, save };
}

import { useState } from 'react';
import { report } from '@/foundation/analytics';
import { patientProfileEvents } from '@/foundation/analytics/events/patient-profile';
import { store } from '@/foundation/store';
import { supportMessaging } from '@/platform/sinks';
import { updateStoredPatient, useSetPatientHook } from '@/server/patient';
import { identifyPatient } from '@/sign-in';

/** Either goals of the list by their ids, or one outside it in words. */
type ChosenGoals = { goals: string[] } | { otherGoals: string };

/** Saves what the patient wants to work on. It answers whether that has worked; a second press does nothing. */
export function useSaveGoals(onFailure: (failure: unknown) => void) {
  const { mutateAsync } = useSetPatientHook();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (BODY: ChosenGoals): Promise<boolean> => {
    const session = store.getState().auth.user;
    if (isSaving || !session) return false;
    const { id } = session.user;
    const config = { headers: { Authorization: `Bearer ${session.access_token}` } };
    setIsSaving(true);
    try {
      const [saved] = await mutateAsync({ id, BODY, config });
      keep(id, saved?.goals ?? null);
      return true;
    } catch (failure) {
      onFailure(failure);
      return false;
    } finally {
      setIsSaving(false);
    }
  };
  return { isSaving, save };
}

function keep(patientId: string, goals: string[] | null) {
  const patient = store.getState().auth.user?.user;
  // Whoever has signed out meanwhile is told of no more.
  if (patient?.id !== patientId) return;
  updateStoredPatient(patientId, { goals });
  report(patientProfileEvents.goalsSaved, { goals });
  supportMessaging.updateUser({ name: patient.name });
  identifyPatient(patient);
}

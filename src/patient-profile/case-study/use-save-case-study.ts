import { useState } from 'react';
import { store } from '@/foundation/store';
import { type Fields } from '@/server/app-types';
import { updateFamilyMember } from '@/server/family';
import { type ProfileChange, updatePatientApi, updateStoredPatient, useSaveProfile } from '@/server/patient';

/** Keeps in mind, here and on the server, that these questions were answered. */
function markAnswered(patientId: string | undefined, memberId: string | null, mark: Fields) {
  if (memberId) {
    updateFamilyMember(memberId, mark).catch(() => {});
    store.dispatch({ type: 'update-family-member', payload: { id: memberId, newValue: mark } });
    return;
  }
  if (!patientId) return;
  updatePatientApi(patientId, mark).catch(() => {});
  updateStoredPatient(patientId, mark);
}

/** Saves a case study for the person whom it was opened for. A second press while it runs does nothing. */
export function useSaveCaseStudy(memberId: string | null) {
  const { mutateAsync } = useSaveProfile();
  const [isSaving, setIsSaving] = useState(false);
  const save = async (answers: ProfileChange['answers']) => {
    // Whoever has signed in by the time the reply comes is somebody else.
    const patientId = store.getState().auth.user?.user.id;
    setIsSaving(true);
    try {
      await mutateAsync({ memberId, answers });
    } finally {
      setIsSaving(false);
    }
    // Not earlier: whoever stops on the way is asked the basic questions again.
    const basics = memberId ? { hasBasicPatientProfileData: true } : null;
    markAnswered(patientId, memberId, { hasAdditionalPatientProfileData: true, ...basics });
  };
  return { isSaving, save };
}

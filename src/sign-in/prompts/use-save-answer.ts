import { pause, useUserId } from '@/foundation/here';
import { useAppDispatch } from '@/foundation/store';
import { type PatientChange, useUpdatePatientProfile } from '@/server/patient';
import { useBusy } from '@/sign-in/pager/use-busy';

/** Puts an answer on the patient's record, one at a time, and into the session. */
export function useSaveAnswer() {
  const dispatch = useAppDispatch();
  const { mutateAsync } = useUpdatePatientProfile(useUserId() ?? '');
  const { isBusy, begin, end } = useBusy();

  /** `onEnd` hears whether the answer was saved. */
  const save = async (answer: PatientChange, onEnd: (isSaved: boolean) => void) => {
    if (!begin()) return;
    // The spinner is seen, and the answer goes out even if the prompt is closed meanwhile.
    await pause(400);
    const isSaved = await mutateAsync(answer).then(
      () => true,
      () => false,
    );
    if (isSaved) dispatch({ type: 'update-user-info', payload: answer });
    onEnd(isSaved);
    await pause(500);
    end();
  };
  return { isSaving: isBusy, save };
}

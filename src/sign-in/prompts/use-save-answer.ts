import { pause, useUserId } from '@/foundation/here';
import { useAppDispatch } from '@/foundation/store';
import { writeErrorText } from '@/server/failures';
import { type PatientChange, useUpdatePatientProfile } from '@/server/patient';
import { useBusy } from '@/sign-in/pager/use-busy';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Saves an answer on the patient's record and in the session. `problem` is for an `ErrorWindow`. */
export function useSaveAnswer() {
  const dispatch = useAppDispatch();
  const { mutateAsync } = useUpdatePatientProfile(useUserId() ?? '');
  const { isBusy, begin, end } = useBusy();
  const problem = useSheet<string>();

  const save = async (answer: PatientChange, onSaved: () => void) => {
    if (!begin()) return;
    // The wait makes the spinner visible. The answer is sent even if the prompt is closed meanwhile.
    await pause(400);
    try {
      await mutateAsync(answer);
      dispatch({ type: 'update-user-info', payload: answer });
      onSaved();
    } catch (error) {
      problem.open(writeErrorText(error));
    }
    await pause(500);
    end();
  };
  return { isSaving: isBusy, save, problem };
}

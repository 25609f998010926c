import { useRef } from 'react';
import { report } from '@/foundation/analytics';
import { assessmentEvents } from '@/foundation/analytics/events/assessments';
import { showInAppReview } from '@/foundation/constants';
import { notePatient } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { useHoldBack, useReplaceThis } from '@/foundation/navigation/hooks';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { showAlert } from '@/platform/alert';
import { type UnclearSave, useSaveAssessment } from '@/server/assessments';
import { useDraft } from '@/shared/drafts';
import { useGuestStep } from '@/shared/guest-step';
import { type Scale } from '../scales/catalogue';
import { thinksOfHarm } from '../scales/phq';
import { contentsOf, factorDetails, getResultText, getResultTextDesc } from '../scales/meanings';
import { saveProblem } from '../scales/save-problem';
import { currentAnswers } from '../scales/use-kept-answers';

const LOCK = 'saving an assessment';

const none: { save?: UnclearSave } = {};

/** Saves the answers to a measure and opens its result. A guest signs in first. */
export function useSaveAnswers(scale: Scale, onFailure: (message: string) => void) {
  const { kind, test, answers } = scale;
  const contents = contentsOf(kind)!;
  const dispatch = useAppDispatch();
  const replaceThis = useReplaceThis();
  const { mutateAsync } = useSaveAssessment();
  const isSaved = useRef(false);
  // The patient may leave this page and come back, or reload it.
  const [, noteUnclear, unclear] = useDraft(`unclear save of ${kind}`, none);
  const isSaving = useLocked(LOCK);
  // A patient who went back now would never see the result, and might save the same answers again.
  useHoldBack(isSaving);

  const save = async (accept: boolean) => {
    if (isSaved.current) return;
    const isSamePatient = notePatient();
    const given = currentAnswers(scale);
    const needsHelp = thinksOfHarm(given);
    try {
      const { total, factors, isSharedAnyway } = await mutateAsync({
        kind,
        save: contents.save,
        change: contents.change,
        hasParts: Boolean(contents.factors),
        answers: given,
        acceptToShareData: accept,
        unclear: unclear().save,
        noteUnclear: (unclearSave) => isSamePatient() && noteUnclear({ save: unclearSave }),
      });
      if (!isSamePatient()) return;
      noteUnclear({ save: undefined });
      isSaved.current = true;
      if (answers.noteTotal) dispatch(answers.noteTotal(total));
      if (!needsHelp && total <= (scale.reviewUpTo ?? -1)) showInAppReview();
      report(assessmentEvents.measured, { name: strings[scale.name], total });
      const openResult = () =>
        replaceThis('myTestResualt', {
          resualtText: getResultText(kind, total),
          resualtDesc: getResultTextDesc(kind, total),
          test,
          total,
          contentDetails: factors.length ? factorDetails(kind, factors) : undefined,
          needsHelp: needsHelp || undefined,
        });
      if (!isSharedAnyway) openResult();
      else
        showAlert(strings.alreadyShared, strings.alreadySharedHint, [
          { text: strings.ok, onPress: openResult },
        ]);
    } catch (failure) {
      if (isSamePatient()) onFailure(saveProblem(failure));
    }
  };
  // The lock lies around the save, not around the press: a patient who closes the sign-in can choose again.
  const handleShareChoice = useGuestStep((accept: boolean) => void locked(LOCK, () => save(accept)));
  return { isSaving, handleShareChoice };
}

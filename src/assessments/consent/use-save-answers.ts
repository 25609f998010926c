import { useRef } from 'react';
import { report } from '@/foundation/analytics';
import { assessmentEvents } from '@/foundation/analytics/events/assessments';
import { showInAppReview } from '@/foundation/constants';
import { notePatient } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { useHoldBack, useReplaceThis } from '@/foundation/navigation/hooks';
import { serverNow } from '@/foundation/server-time';
import { useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useSaveAssessment } from '@/server/assessments';
import { isUncertain } from '@/server/failures';
import { useGuestStep } from '@/shared/guest-step';
import { type Scale } from '../scales/catalogue';
import { factorDetails, getResultText, getResultTextDesc } from '../scales/results';
import { saveProblem } from '../scales/save-problem';
import { currentAnswers } from '../scales/use-kept-answers';

const LOCK = 'saving an assessment';

/** Saves the answers to a measure and opens its result. A guest signs in first. */
export function useSaveAnswers(scale: Scale, onFailure: (message: string) => void) {
  const { kind, test, answers } = scale;
  const dispatch = useAppDispatch();
  const replaceThis = useReplaceThis();
  const { mutateAsync } = useSaveAssessment();
  const isSaved = useRef(false);
  const lost = useRef<{ accept: boolean; sentAt: number }>(undefined);
  const isSaving = useLocked(LOCK);
  // Whoever went back now would never see the result, and be offered the same answers to save again.
  useHoldBack(isSaving);

  const save = async (accept: boolean) => {
    if (isSaved.current) return;
    const isSamePatient = notePatient();
    // With another choice they are saved once more: a "no" must reach the server.
    const sentBefore = lost.current?.accept === accept ? lost.current.sentAt : undefined;
    const sentAt = sentBefore ?? serverNow();
    try {
      const { total, factors } = await mutateAsync({
        kind,
        answers: currentAnswers(scale),
        acceptToShareData: accept,
        sentAt: sentBefore,
      });
      if (!isSamePatient()) return;
      isSaved.current = true;
      if (answers.noteTotal) dispatch(answers.noteTotal(total));
      if (total <= (scale.reviewUpTo ?? -1)) showInAppReview();
      report(assessmentEvents.measured, { name: strings[scale.name], total });
      replaceThis('myTestResualt', {
        resualtText: getResultText(kind, total),
        resualtDesc: getResultTextDesc(kind, total),
        test,
        total,
        contentDetails: factors.length ? factorDetails(kind, factors) : undefined,
      });
    } catch (failure) {
      if (isUncertain(failure)) lost.current = { accept, sentAt };
      if (isSamePatient()) onFailure(saveProblem(failure));
    }
  };
  // The lock lies around the save, not around the press: whoever closes the sign-in may choose again.
  const handleShareChoice = useGuestStep((accept: boolean) => void locked(LOCK, () => save(accept)));
  return { isSaving, handleShareChoice };
}

import { useEffect, useRef } from 'react';
import { patientId, useUserId } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { gotNoReply, writeErrorText } from '@/server/failures';
import { tell } from '@/server/notifications/tell';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

/** Says above an open sheet why something wasn't saved. What was entered stays below it. */
export function useSaveProblem() {
  const problem = useSheet<string>();
  return {
    say: problem.open,
    tell: (failure: unknown) =>
      problem.open(gotNoReply(failure) ? strings.makeSureYourConnected : writeErrorText(failure)),
    window: <ErrorWindow state={problem} />,
  };
}

/** Says why answers weren't saved, also to a patient who has left the questions meanwhile. */
export function useAnswersProblem() {
  const problem = useSaveProblem();
  const userId = useUserId();
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return {
    ...problem,
    isGone: () => isGone.current,
    tell(failure: unknown) {
      if (!isGone.current) problem.tell(failure);
      else if (patientId() === userId) {
        void tell(strings.answersNotSaved, strings.answersNotSavedHint);
      }
    },
  };
}

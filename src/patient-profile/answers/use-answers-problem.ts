/*
 * Takes the news of a failed save to where the patient can still see it: the window over the
 * questions while they are mounted, a notification once they are gone.
 */
import { useEffect, useRef } from 'react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useUserId } from '@/server/account';
import { tell } from '@/server/notifications/tell';
import { useSaveProblem } from '../use-save-problem';

/** Says why answers weren't saved, also to a patient who has left the questions meanwhile. */
export function useAnswersProblem() {
  const problem = useSaveProblem();
  const patientId = useUserId();
  const isGone = useRef(false);
  useEffect(() => {
    // The ref outlives a cleanup, so an effect that runs again has to undo it.
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return {
    ...problem,
    isGone: () => isGone.current,
    tell(failure: unknown) {
      // The id is from the last drawing, the store is read on failure: somebody else who signed in
      // since isn't told.
      if (!isGone.current) problem.tell(failure);
      else if (store.getState().auth.user?.user.id === patientId) {
        void tell(strings.answersNotSaved, strings.answersNotSavedHint);
      }
    },
  };
}

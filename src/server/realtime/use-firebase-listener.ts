import { type DependencyList, useEffect, useEffectEvent } from 'react';
import { useNoLoginUser, useUserId } from '@/server/account/current-user';
import { attach } from './attached-listeners';
import { useSignInToFirebase } from './use-sign-in-to-firebase';

/**
 * Runs a screen's realtime subscription as soon as the database knows the patient, or at once for a guest. The effect
 * returns what ends it, and runs again when one of the dependencies changes.
 */
export function useFirebaseListener(effect: () => void | (() => void), dependencies: DependencyList = []) {
  const { isSuccess } = useSignInToFirebase();
  const userId = useUserId();
  const isGuest = useNoLoginUser();
  // Right after a guest has signed in, both are set; the database must know the patient first.
  const isReady = userId ? isSuccess : isGuest;
  const run = useEffectEvent(effect);
  // oxlint-disable-next-line react/exhaustive-deps -- the caller says what its effect depends on
  useEffect(() => (isReady ? attach(() => run()) : undefined), [isReady, userId, ...dependencies]);
}

import { type DependencyList, useEffect, useEffectEvent } from 'react';
import { useUserId, useNoLoginUser } from '@/foundation/here';
import { currentUser } from '@/platform/realtime';
import { extendResult, useServerQuery } from '@/server/query';
import { attach } from './attached-listeners';
import { signInToFirebase } from './sign-in';

/**
 * Keeps the realtime database signed in as the patient. This has succeeded only while the database itself
 * says so: the sign-in ends with the app, and this entry must not outlive it.
 */
export function useSignInToFirebase() {
  const userId = useUserId();
  const result = useServerQuery({
    queryKey: ['firebase-sign-in', userId],
    queryFn: async () => ({ uid: (await signInToFirebase(userId!)).uid }),
    enabled: Boolean(userId),
    initialData: () => (userId && currentUser()?.uid === userId ? { uid: userId } : undefined),
    // Asking again costs nothing while the sign-in is valid, and renews it when it isn't.
    staleTime: 0,
    meta: { persist: false },
  });
  return extendResult(result, {
    get isSuccess() {
      return result.isSuccess && result.data?.uid === currentUser()?.uid;
    },
  });
}

/**
 * Runs a screen's realtime subscription as soon as the database knows the patient, or at once for a guest.
 * The effect returns the function that ends it. It runs again when one of the dependencies changes.
 */
export function useFirebaseListener(effect: () => void | (() => void), dependencies: DependencyList = []) {
  const { isSuccess } = useSignInToFirebase();
  const userId = useUserId();
  const isGuest = useNoLoginUser();
  // Right after a guest has signed in, both are set. Then the database has to know the patient first.
  const isReady = userId ? isSuccess : isGuest;
  const run = useEffectEvent(effect);
  // oxlint-disable-next-line react/exhaustive-deps -- the caller says what its effect depends on
  useEffect(() => (isReady ? attach(() => run()) : undefined), [isReady, userId, ...dependencies]);
}

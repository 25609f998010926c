import { currentUser } from '@/platform/realtime';
import { useUserId } from '@/server/account/current-user';
import { extendResult, useServerQuery } from '@/server/query';
import { signInToFirebase } from './sign-in';

/**
 * Keeps the realtime database signed in as the patient. It has succeeded only while the database itself says so: a
 * sign-in does not outlive the run of the app, and neither does this entry.
 */
export function useSignInToFirebase() {
  const userId = useUserId();
  const result = useServerQuery({
    queryKey: ['firebase-sign-in', userId],
    queryFn: async () => ({ uid: (await signInToFirebase(userId!)).uid }),
    enabled: Boolean(userId),
    initialData: () => (userId && currentUser()?.uid === userId ? { uid: userId } : undefined),
    // Asking again costs nothing while the sign-in stands, and renews it when it doesn't.
    staleTime: 0,
    meta: { persist: false },
  });
  return extendResult(result, {
    get isSuccess() {
      return result.isSuccess && result.data?.uid === currentUser()?.uid;
    },
  });
}

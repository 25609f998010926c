import { type QueryKey } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { notePatient, pause } from '@/foundation/here';
import { store } from '@/foundation/store';
import { onOpenModalNoUserLogin } from '@/foundation/store/slices/utils';
import { loadHalvioPlusSubscription } from '@/server/membership';
import { queryClient } from '@/server/query';

const isGuest = () => store.getState().utils.noLoginUser;

/** The sign-in sheet still covers the screen for a moment, and until then the app takes the patient for a guest. */
const guestModeEnds = () =>
  new Promise<void>((resolve) => {
    if (!isGuest()) return resolve();
    const stop = store.subscribe(() => {
      if (isGuest()) return;
      stop();
      resolve();
    });
  });

/** Milliseconds that a patient who has just signed in waits at most for what their account changes. */
const PATIENCE = 3000;

async function goOn(step: () => void, queryKey?: QueryKey) {
  const isSamePatient = notePatient();
  // Prices, marks and lists were a guest's. What is on the screen is read again at once.
  void queryClient.invalidateQueries();
  const needed =
    queryKey && queryClient.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  // Without a connection the step says so itself.
  const membership = loadHalvioPlusSubscription().catch(() => {});
  await Promise.all([guestModeEnds(), Promise.race([Promise.all([needed, membership]), pause(PATIENCE)])]);
  // The screen behind draws itself with what is known now.
  await pause(50);
  if (isSamePatient()) step();
}

/**
 * Does something that needs an account. A guest signs in first; the step then goes on once, when the app knows the
 * patient and whether a membership changes what is offered. Closing the sign-in sheet gives it up.
 */
export function withAccount(step: () => void, queryKey?: QueryKey) {
  if (!isGuest()) return step();
  store.dispatch(onOpenModalNoUserLogin({ isOpenModal: true, callBack: () => void goOn(step, queryKey) }));
}

/**
 * The same for a step that uses what its screen has drawn, such as a price: after the sign-in it goes on with what the
 * screen shows to the patient, not with what the guest was shown. `queryKey` names what must have been read again by
 * then.
 */
export function useGuestStep<Given extends unknown[]>(step: (...given: Given) => void, queryKey?: QueryKey) {
  const latest = useRef(step);
  useEffect(() => {
    latest.current = step;
  });
  return (...given: Given) => withAccount(() => latest.current(...given), queryKey);
}

import { type QueryKey } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { notePatient, pause } from '@/foundation/here';
import { store } from '@/foundation/store';
import { onOpenModalNoUserLogin } from '@/foundation/store/slices/utils';
import { loadHalvioPlusSubscription } from '@/server/membership';
import { queryClient } from '@/server/query';

const isGuest = () => store.getState().utils.noLoginUser;

/** The sign-in sheet stays for another moment, in which the app still treats the patient as a guest. */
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
  // Prices, marks and lists were those of a guest, so what is on the screen is read again at once.
  void queryClient.invalidateQueries();
  const needed =
    queryKey && queryClient.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  // If there is no connection, the step itself says so.
  const membership = loadHalvioPlusSubscription().catch(() => {});
  await Promise.all([guestModeEnds(), Promise.race([Promise.all([needed, membership]), pause(PATIENCE)])]);
  // The screen behind needs a moment to be drawn with what is known now.
  await pause(50);
  if (isSamePatient()) step();
}

/**
 * Does something that needs an account. A guest signs in first. The step then goes on once the app knows the
 * patient, and whether a membership changes what is offered. Closing the sign-in sheet cancels it.
 */
export function withAccount(step: () => void, queryKey?: QueryKey) {
  if (!isGuest()) return step();
  store.dispatch(onOpenModalNoUserLogin({ isOpenModal: true, callBack: () => void goOn(step, queryKey) }));
}

/**
 * Like `withAccount`, for a step that uses what its screen shows, such as a price. After the sign-in it uses
 * what the screen shows to the patient, and not what the guest saw. `queryKey` names what must have been read
 * again by then.
 */
export function useGuestStep<Given extends unknown[]>(step: (...given: Given) => void, queryKey?: QueryKey) {
  const latest = useRef(step);
  useEffect(() => {
    latest.current = step;
  });
  return (...given: Given) => withAccount(() => latest.current(...given), queryKey);
}

import { type DependencyList, useEffect, useEffectEvent, useState } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { windowsSoFar } from '@/foundation/navigation/open-windows';
import { store, useAppSelector } from '@/foundation/store';

/** The signed-in patient's id, or nothing for a guest. Drawing functions take `useUserId`. */
export const patientId = () => store.getState().auth.user?.user?.id;

export const useUserId = () => useAppSelector((state) => state.auth.user?.user?.id);

/** Whether the app is used by a guest, who has no account. */
export const useNoLoginUser = () => useAppSelector((state) => state.utils.noLoginUser);

/**
 * For what comes late and opens nothing, such as a record that is stored here: whether the same patient is signed in.
 *
 *   const isSamePatient = notePatient();
 *   const reply = await ask();
 *   if (isSamePatient()) keep(reply);
 */
export function notePatient() {
  const id = patientId();
  return () => patientId() === id;
}

const place = () =>
  [
    patientId(),
    navigationRef.isReady() && navigationRef.getCurrentRoute()?.key,
    // Who has opened a sheet has turned to something else, though the screen is the same.
    windowsSoFar(),
  ].join(' ');

/**
 * For what a screen does late, such as opening another one after a reply: whether the patient is still waiting there.
 *
 *   const isStillHere = rememberPlace();
 *   const profile = await ask();
 *   if (isStillHere()) open(profile);
 */
export function rememberPlace() {
  const before = place();
  return () => place() === before;
}

export const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => void setTimeout(resolve, milliseconds));

function makeTimer() {
  let running: ReturnType<typeof setTimeout> | undefined;
  const stop = () => clearTimeout(running);
  return {
    stop,
    start(work: () => void, milliseconds: number) {
      stop();
      running = setTimeout(work, milliseconds);
    },
  };
}

/** A timer that ends with its screen. Started again, it forgets what it was to do before. */
export function useTimer() {
  const [timer] = useState(makeTimer);
  useEffect(() => timer.stop, [timer]);
  return timer;
}

/**
 * Does something once, so many milliseconds after the screen was drawn, and anew when a dependency changes. Without a
 * time it waits for one.
 */
export function useAfter(
  milliseconds: number | undefined,
  work: () => void,
  dependencies: DependencyList = [],
) {
  const run = useEffectEvent(work);
  useEffect(() => {
    if (milliseconds === undefined) return undefined;
    const timer = setTimeout(() => run(), milliseconds);
    return () => clearTimeout(timer);
    // oxlint-disable-next-line react/exhaustive-deps -- the caller says what it depends on
  }, [milliseconds, ...dependencies]);
}

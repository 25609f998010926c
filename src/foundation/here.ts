import { type DependencyList, useEffect, useEffectEvent, useRef, useState } from 'react';
import { navigationRef } from '@/foundation/navigation';
import { windowsSoFar } from '@/foundation/navigation/open-windows';
import { store, useAppSelector } from '@/foundation/store';

/** The signed-in patient's record, or nothing for a guest. Drawing functions take `usePatient`. */
export const signedInPatient = () => store.getState().auth.user?.user;

export const usePatient = () => useAppSelector((state) => state.auth.user?.user);

/** The calling code of Saudi Arabia, as the records of patients hold it. */
export const KSA_CODE = '966';

/** Whether the patient has a Saudi number. Some services reach nobody else. */
export const useIsInSaudiArabia = () =>
  useAppSelector((state) => state.auth.user?.user?.countryCode === KSA_CODE);

/** The signed-in patient's id, or nothing for a guest. Drawing functions take `useUserId`. */
export const patientId = () => signedInPatient()?.id;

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
    // A patient who has opened a sheet no longer waits for the screen below it.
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

/** Waits so many milliseconds at most, and then fails with what `tooLate` gives. The work itself goes on. */
export function within<Value>(
  milliseconds: number,
  work: Promise<Value>,
  tooLate = () => new Error('It takes too long.'),
): Promise<Value> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(tooLate()), milliseconds);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}

/** For what comes late and concerns only this part of a screen: whether that is still drawn. */
export function useIsDrawn() {
  const isDrawn = useRef(false);
  useEffect(() => {
    isDrawn.current = true;
    return () => {
      isDrawn.current = false;
    };
  }, []);
  return () => isDrawn.current;
}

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
 * Does something once, so many milliseconds after the screen was drawn, and again when a dependency changes.
 * Without a time it waits for one.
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

/** Whether something has been running for so many milliseconds without a break. */
export function useTakesLong(milliseconds: number, isRunning: boolean) {
  const [isLong, setIsLong] = useState(false);
  useAfter(isRunning ? milliseconds : undefined, () => setIsLong(true));
  if (isLong && !isRunning) setIsLong(false);
  return isLong && isRunning;
}

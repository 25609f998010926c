import { useState } from 'react';
import { store } from '@/foundation/store';
import { keepUnsaved, leftUnsaved, useUnsaved } from '@/foundation/unsaved';

/** Milliseconds. Later on the code is worth nothing any more. */
const LASTS = 3_600_000;

const nameOf = (field: string) => `sign-in ${field}`;

/** When something was last entered, on whichever page: what belongs together is left together. */
const ENTERED_AT = nameOf('entered at');
const enteredAt = leftUnsaved<number>(ENTERED_AT) ?? 0;

/** Changing the number, as a signed-in patient does, begins anew each time. */
const leftIn = <Value>(field: string) =>
  store.getState().auth.user || Date.now() - enteredAt > LASTS
    ? undefined
    : leftUnsaved<Value>(nameOf(field));

/**
 * State of the open sign-in pages. It outlives a reload, and a phone that ends the app while its owner looks for the
 * code in another one.
 */
export function useKeptState<Value>(field: string, initial: Value) {
  const [value, setValue] = useState<Value>(() => leftIn<Value>(field) ?? initial);
  useUnsaved(nameOf(field), value);
  const enter = (next: Value) => {
    keepUnsaved(ENTERED_AT, Date.now());
    setValue(next);
  };
  return [value, enter] as const;
}

/** The app ended in the middle of a sign-in. */
export const isSignInLeft = () => Boolean(leftIn('phone'));

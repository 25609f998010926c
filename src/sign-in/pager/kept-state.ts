import { useState } from 'react';
import { store } from '@/foundation/store';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';

/** Milliseconds. Later on the code is worth nothing any more. */
const LASTS = 3_600_000;

type Kept<Value> = { value?: Value; since: number };

const nameOf = (field: string) => `sign-in ${field}`;

/** Changing the number, as a signed-in patient does, begins anew each time. */
function leftIn<Value>(field: string): Value | undefined {
  const left = store.getState().auth.user ? undefined : leftUnsaved<Kept<Value>>(nameOf(field));
  return left && Date.now() - left.since < LASTS ? left.value : undefined;
}

/**
 * State of the open sign-in pages. It outlives a reload, and a phone that ends the app while its owner looks for the
 * code in another one.
 */
export function useKeptState<Value>(field: string, initial: Value) {
  const [since] = useState(Date.now);
  const [value, setValue] = useState<Value>(() => leftIn<Value>(field) ?? initial);
  useUnsaved(nameOf(field), { value, since });
  return [value, setValue] as const;
}

/** Somebody was in the middle of signing in when the app ended. */
export const isSignInLeft = () => Boolean(leftIn('phone'));

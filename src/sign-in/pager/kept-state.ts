import { useState } from 'react';
import { store } from '@/foundation/store';
import { keepUnsaved, leftUnsaved, useUnsaved } from '@/foundation/unsaved';

/** Milliseconds. After that the code no longer works. */
const LASTS = 3_600_000;

const nameOf = (field: string) => `sign-in ${field}`;

/** When something was last entered on any page. All entries are kept or dropped together. */
const ENTERED_AT = nameOf('entered at');
let enteredAt = leftUnsaved<number>(ENTERED_AT) ?? 0;

function noteEntry() {
  // Screens are also built anew in the same run, for instance in Android's new window for larger letters.
  enteredAt = Date.now();
  keepUnsaved(ENTERED_AT, enteredAt);
}

/** What was entered before the app or its window ended. Nothing for signed-in patients, who change their number. */
const leftIn = <Value>(field: string) =>
  store.getState().auth.user || Date.now() - enteredAt > LASTS
    ? undefined
    : leftUnsaved<Value>(nameOf(field));

/**
 * The state of the open sign-in pages. It survives a reload, and a phone that ends the app while the patient
 * looks for the code in another one.
 */
export function useKeptState<Value>(field: string, initial: Value) {
  const [value, setValue] = useState<Value>(() => leftIn<Value>(field) ?? initial);
  useUnsaved(nameOf(field), value);
  const enter = (next: Value) => {
    noteEntry();
    setValue(next);
  };
  return [value, enter] as const;
}

/** Whether the app ended in the middle of a sign-in. */
export const isSignInLeft = () => Boolean(leftIn('phone'));

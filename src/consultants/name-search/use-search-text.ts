import { useState } from 'react';
import { useAfter } from '@/foundation/here';

/** A text counts as typed to its end once it has stayed like this for so many milliseconds. */
export const SETTLE_TIME = 1200;

/**
 * The text of a search field. Blanks alone are refused; any other text shows at once and goes to `onSettled` when
 * the patient has stopped typing, also the empty one. Leaving the screen gives up a text that is still to settle.
 */
export function useSearchText(onSettled: (text: string) => void, initial = '') {
  const [{ text, changes }, setTyped] = useState({ text: initial, changes: 0 });
  useAfter(changes ? SETTLE_TIME : undefined, () => onSettled(text), [changes]);

  const change = (next: string) => {
    if (next && !next.trim()) return;
    setTyped((typed) => (typed.text === next ? typed : { text: next, changes: typed.changes + 1 }));
  };
  return { text, change };
}

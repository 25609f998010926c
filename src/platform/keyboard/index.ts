import { useSyncExternalStore } from 'react';
import { isIos } from '../device';
import { keyboardHeight, watchKeyboard } from './height';

export { isLoneEnter } from './lone-enter';

/** How much of the window's lower end the on-screen keyboard covers; 0 while it is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(watchKeyboard, keyboardHeight, () => 0);

/** Milliseconds. */
const CORRECTING = 50;

/** An iPhone corrects the last word as a button is pressed, and tells of it a moment later. Then the text is complete. */
export const onceCorrected = (send: () => void) => void (isIos ? setTimeout(send, CORRECTING) : send());

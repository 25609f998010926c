import { useSyncExternalStore } from 'react';
import { keyboardHeight, watchKeyboard } from './height';

export { isLoneEnter } from './lone-enter';

/** How much of the window's lower end the on-screen keyboard covers; 0 while it is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(watchKeyboard, keyboardHeight, () => 0);

import { useSyncExternalStore } from 'react';
import { keyboardHeight, watchKeyboard } from './height';

/** How much of the window's lower end the on-screen keyboard covers; 0 while it is hidden. */
export const useKeyboardHeight = (): number => useSyncExternalStore(watchKeyboard, keyboardHeight, () => 0);

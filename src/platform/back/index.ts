import { listen } from './listen';

/**
 * Hears the phone's back key, and Escape in the browser. The handler added last is asked first; one that
 * returns true has dealt with the press and ends it. Returns the handler's removal.
 */
export const onBackPress = (handler: () => boolean | null | undefined): (() => void) => listen(handler);

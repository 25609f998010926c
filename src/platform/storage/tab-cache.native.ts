import { type Store } from './memory-store';

/** A phone has no tabs. */
export const tabCache = (_id: string): Store | undefined => undefined;

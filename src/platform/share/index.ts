import { give } from './give';
import { type Shareable, type Shared } from './types';

export type { Shareable, Shared };

/**
 * Opens the device's own sharing. A browser without one copies the words and saves the file. Android takes no
 * words beside a file, so they are copied: tell the patient what `copied` and `saved` say. Call it while a
 * tap is handled. Rejects when nothing at all could be given.
 */
export const share = (content: Shareable): Promise<Shared> => give(content);

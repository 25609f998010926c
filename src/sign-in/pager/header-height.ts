import { height } from '@/foundation/sizing';

/**
 * The strip that moves the sheet is as high. It has to be known before the pages are loaded. On low
 * screens heights shrink more than letters, which would then be cut.
 */
export const HEADER_HEIGHT = Math.max(height(40), 40);

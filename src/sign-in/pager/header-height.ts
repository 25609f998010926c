import { height } from '@/foundation/sizing';

/** Known before the pages are loaded: the strip that drags the sheet is as high. */
export const HEADER_HEIGHT = height(40);

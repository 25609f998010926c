import { height } from '@/foundation/sizing';

/** The strip that moves the sheet is as high. It has to be known before the pages are loaded. */
export const HEADER_HEIGHT = height(40);

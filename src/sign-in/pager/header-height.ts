import { down, looks } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';

/**
 * The strip that moves the sheet is as high, and has to be known before the pages are loaded. So it goes by what stands
 * in the header: heights and letters follow different sides of the screen, and a phone cuts a title that lacks a point.
 */
export const HEADER_HEIGHT = Math.round(1.5 * fontSize(looks.body.size)) + 2 * down.close;

/*
 * Turns SVG path data into two outline icons, a map pin and an arrow that turns right.
 */
import { outline } from '@/ui-kit/icons/draw';

/**
 * The second subpath is the pin's round eye, with a radius of 2.5 around (12, 9.75).
 */
const pin =
  'M12 20.75s6.75-5.75 6.75-11a6.75 6.75 0 0 0-13.5 0c0 5.25 6.75 11 6.75 11zM12 12.25a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5z';

export const pinIcon = outline(pin);
/** Directions: it turns round in Arabic. */
export const turnRightIcon = outline('M5.75 19.25v-6a3 3 0 0 1 3-3h9.5M14.5 6.25l4 4-4 4');

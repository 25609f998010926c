import { height } from '@/foundation/sizing';

/** The part of the list header that has the clinic's colour, and the way on which the title shrinks. */
export const HEADER_HEIGHT = height(170);
export const BAR_HEIGHT = height(56);

import { height } from '@/foundation/sizing';

/** Whole points, so that a row comes to rest exactly in the middle. */
export const ROW_HEIGHT = Math.round(height(43));
export const WHEEL_HEIGHT = 5 * ROW_HEIGHT;

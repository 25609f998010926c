import { height, width } from '@/foundation/sizing';

/** How high the place of the cards is, loaded or not. In a low window they still fit in. */
export const ROOM = Math.max(height(254), width(254));

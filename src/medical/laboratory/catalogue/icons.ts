/*
 * Draws two white heart icons, one held by a hand and one in a circle, to stand on the coloured
 * signs of the package cards.
 */
import { circle, outline } from '@/ui-kit/icons/draw';
import { heart } from '@/ui-kit/icons/shapes';

const look = { color: '#FFFFFF' };

/** A hand that holds a heart. */
export const heldHeartIcon = outline(
  `${heart(12, 6.75, 0.62)}M2.75 14.5h3.5l3.1 1.4h3.4a1.6 1.6 0 0 1 0 3.2H9.5M14.2 17.2l4.6-2.3a1.7 1.7 0 0 1 1.6 3l-6.2 3.3a4 4 0 0 1-2.9.35L6.25 20.2h-3.5`,
  look,
);

export const circledHeartIcon = outline(`${circle(12, 12, 9.25)}${heart(12, 12.4, 0.62)}`, look);

import { box, circle, gray, outline } from '@/ui-kit/icons/draw';
import { askingBubble, bookedDate, padlock } from '@/ui-kit/icons/shapes';

const inGray = (data: string) => outline(data, { color: gray });

export const sessionIcon = inGray(bookedDate);
export const quizIcon = inGray(askingBubble);
export const trackIcon = inGray(
  `${box(2.75, 2.75, 18.5, 18.5, 4)}${circle(9.5, 15.5, 2)}M11.5 15.5V7.25l4 1.5`,
);
export const lockedIcon = inGray(padlock);

/** A check mark of the given colour, 32 wide and 24 high. */
export const checkIcon = (color: string) =>
  `<svg width="32" height="24" viewBox="0 0 32 24" fill="none"><path d="M6 12.5l7 7L26.5 5" stroke="${color}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

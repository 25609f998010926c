import { gray, outline } from './draw';

// Icons never mirror by themselves: what points somewhere comes in pairs or is turned by the screen.
const toLeft = 'M14.75 5.75L8.5 12l6.25 6.25';
const toRight = 'M9.25 5.75L15.5 12l-6.25 6.25';
const down = 'M5.75 9.25L12 15.5l6.25-6.25';

/** Onward, to a next step or a detail page, in Arabic. */
export const arrowLeft = outline(toLeft, { color: gray });
/** Onward in English. */
export const arrowRight = outline(toRight, { color: gray });
/** Onward in Arabic; English turns it. */
export const gotoArrowItemIcon = arrowLeft;
export const backArabicSvg = outline(toRight);
export const backEnglishSvg = outline(toLeft);
export const DownArrowSvg = outline(down);
export const UpArrowSvg = outline('M5.75 14.75L12 8.5l6.25 6.25');
export const chevronDownIcon = outline(down, { size: 16, weight: 2 });
/** Points up, as on a card that is open. */
export const chevronIcon = outline('M2.5 7.75L6 4.25l3.5 3.5', { size: 12, grid: 12 });
export const sortIcon = outline(
  'M7.5 19.25V4.75M3.75 8.5L7.5 4.75l3.75 3.75M16.5 4.75v14.5M12.75 15.5l3.75 3.75 3.75-3.75',
  { color: gray },
);

import { gray, outline, toLeft, toRight, upAndDown } from './draw';

// Icons are never mirrored. Those that point somewhere exist in pairs, or the screen turns them.
const down = 'M5.75 9.25L12 15.5l6.25-6.25';

/** Points to a next step or a detail page in Arabic. */
export const arrowLeft = outline(toLeft, { color: gray });
/** Points to a next step or a detail page in English. */
export const arrowRight = outline(toRight, { color: gray });
/** Points onwards in Arabic. The screen turns it for English. */
export const gotoArrowItemIcon = arrowLeft;
export const backArabicSvg = outline(toRight);
export const backEnglishSvg = outline(toLeft);
export const DownArrowSvg = outline(down);
export const UpArrowSvg = outline('M5.75 14.75L12 8.5l6.25 6.25');
export const chevronDownIcon = outline(down, { size: 16, weight: 2 });
/** Points up, as on a card that is open. */
export const chevronIcon = outline('M2.5 7.75L6 4.25l3.5 3.5', { size: 12, grid: 12 });
export const sortIcon = outline(upAndDown, { color: gray });

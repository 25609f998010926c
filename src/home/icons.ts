/*
 * Draws the home page's outline icons, some of them from circles joined with a path of their own.
 */
import { circle, outline, person } from '@/ui-kit/icons/draw';

export const peopleIcon = outline(person);
export const couplesIcon = outline(
  `${circle(8.25, 8.5, 3.25)}${circle(16.5, 9.25, 2.75)}M2.250 19.750a6 5.500 0 0 1 12 0M16 14.750a5 4.750 0 0 1 5.750 5`,
);
export const searchIcon = outline(`${circle(10.75, 10.75, 7)}M16 16l4.750 4.750`);

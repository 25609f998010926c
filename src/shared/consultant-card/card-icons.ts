import { outline, picture } from '@/ui-kit/icons/draw';
import { crown, star } from '@/ui-kit/icons/shapes';
import { readRowIcon } from '@/ui-kit/icons/RowIcon';
import { availabilityIcon } from '@/ui-kit/icons/schedule';

export const plusBlue = '#2970FF';

export const ratingStarIcon = picture(24, 24, `<path fill="#FEB603" d="${star}"/>`);

/** The marks of the membership: beside a name, on a price, on a chip. */
export const smallCrownIcon = picture(24, 24, `<path fill="${plusBlue}" stroke="${plusBlue}" d="${crown}"/>`);
export const crownIcon = outline(crown, { color: plusBlue, size: 16 });
export const crownDisc = (color: string) =>
  picture(
    20,
    20,
    `<circle cx="10" cy="10" r="10" fill="${color}"/><g transform="translate(4 4.2) scale(0.5)"><path fill="#FFFFFF" stroke="#FFFFFF" d="${crown}"/></g>`,
  );
export const crownDiscIcon = crownDisc(plusBlue);

/** Reads the icons early, so that the first cards of a list appear sooner. */
export function readCardIcons() {
  readRowIcon(availabilityIcon, 'BlueBase');
  for (const icon of [ratingStarIcon, smallCrownIcon, crownDiscIcon]) readRowIcon(icon);
}

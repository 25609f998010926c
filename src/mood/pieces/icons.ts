import { blue, outline, picture } from '@/ui-kit/icons/draw';
import { person } from '@/ui-kit/icons/shapes';

/** A specialist on a blue disc. */
export const specialistIcon = picture(
  52,
  52,
  `<circle cx="26" cy="26" r="26" fill="${blue}"/><g transform="translate(14 13.5)"><path stroke="#FFFFFF" d="${person}"/></g>`,
);
export const editIcon = outline(
  'M14.5 5.25l4.25 4.25M4.75 19.25l.9-4.1L16 4.8a2 2 0 0 1 2.85 0l.35.35a2 2 0 0 1 0 2.85L8.85 18.35z',
);

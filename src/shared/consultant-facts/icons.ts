import { blue, box, circle, picture, ring } from '@/ui-kit/icons/draw';

const tile = (art: string) =>
  picture(
    40,
    40,
    `<rect width="40" height="40" rx="8" fill="#E9EDFE"/><g transform="translate(8 8)"><path stroke="${blue}" d="${art}"/></g>`,
  );

export const yearsOfExperienceSvg = tile(
  `${box(2.75, 7.25, 18.5, 13, 3)}M8.25 7.25V6a2.5 2.5 0 0 1 2.5-2.5h2.5a2.5 2.5 0 0 1 2.5 2.5v1.25M2.75 12.5c5.9 2.6 12.6 2.6 18.5 0M12 13.25v2`,
);
export const methodIcon = tile(
  `${box(2.75, 5.75, 12.5, 12.5, 3)}M15.25 10.6l4.55-2.85a.95.95 0 0 1 1.45.8v6.9a.95.95 0 0 1-1.45.8l-4.55-2.85`,
);
export const languageIcon = tile(
  `${ring}M2.75 12h18.5M12 2.75c2.5 2.6 3.75 5.7 3.75 9.25S14.5 18.65 12 21.25c-2.5-2.6-3.75-5.7-3.75-9.25S9.5 5.35 12 2.75z`,
);
export const ageIcon = tile(
  `${circle(8.75, 7.75, 3.5)}M2.75 19.75a6 5.75 0 0 1 12 0${circle(17.25, 11.5, 2.25)}M17 16.25a4.25 4 0 0 1 4.25 3.5`,
);

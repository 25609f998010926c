import { picture } from '@/ui-kit/icons/draw';

/** A page with a face and a few lines, and the pencil that has written them. */
const writing = (line: string, pencil: string) =>
  picture(
    150,
    150,
    `<g transform="translate(38 18) rotate(6 45 50)">
<rect x="4" y="6" width="84" height="102" rx="10" fill="#0A1326" fill-opacity="0.08"/>
<rect width="84" height="102" rx="10" fill="#FFFFFF"/>
<circle cx="42" cy="34" r="19" fill="#FFD2B8"/>
<path d="M35 31v1.5M49 31v1.5M34 39a10 10 0 0 0 16 0" stroke="#0A1326" stroke-width="2.5"/>
<path d="${line}" stroke="#91A7FA" stroke-width="4"/></g>
<g transform="${pencil}"><path d="M0 0l5 -13h10l5 13v46a4 4 0 0 1 -4 4h-12a4 4 0 0 1 -4 -4z" fill="#486DF6"/><path d="M5 -13h10l-5 -13z" fill="#0A1326"/><path d="M0 38h20v8a4 4 0 0 1 -4 4h-12a4 4 0 0 1 -4 -4z" fill="#13C16D"/></g>`,
  );

/** Lines begin on the side on which the language does, and the pencil stands where they end. */
export const writingEnglishIcon = writing(
  'M14 66h56M14 78h56M14 90h26',
  'translate(76 106) rotate(235) translate(-10 13)',
);
export const writingArabicIcon = writing(
  'M14 66h56M14 78h56M44 90h26',
  'translate(76 107) rotate(125) translate(-10 13)',
);

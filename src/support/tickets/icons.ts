import { blue, box, circle, picture } from '@/ui-kit/icons/draw';

/** A letter that is still to be written, and its answer. */
export const noTicketsIcon = picture(
  90,
  80,
  `<path fill="#E9EDFE" d="${circle(45, 40, 36)}"/>
<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="${box(32, 18, 38, 27, 8)}"/>
<path fill="#FFFFFF" stroke="${blue}" stroke-width="2.500" d="${box(19, 31, 40, 29, 8)}"/><path stroke="#C4D0FC" stroke-width="4" d="M29 41h20M29 50h12"/>`,
);

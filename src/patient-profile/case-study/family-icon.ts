import { blue, circle, picture } from '@/ui-kit/icons/draw';

/** Three people, one of them small. */
export const familyIcon = picture(
  90,
  80,
  `<path fill="#E9EDFE" d="${circle(45, 40, 36)}"/>
<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="${circle(29, 28, 8)}M14 60a15 17 0 0 1 30 0z"/>
<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="${circle(61, 28, 8)}M46 60a15 17 0 0 1 30 0z"/>
<path fill="#FFFFFF" stroke="${blue}" stroke-width="2.500" d="${circle(45, 45, 6)}M34 68a11 12 0 0 1 22 0z"/>`,
);

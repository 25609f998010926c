import { blue, box, circle, gray, picture } from '@/ui-kit/icons/draw';

/** An empty card under a magnifying glass. */
export const emptyIcon = picture(
  90,
  80,
  `<g stroke="#C4D0FC" stroke-width="2"><path fill="#FFFFFF" d="${box(17, 4, 62, 30, 8)}"/><path fill="#FFFFFF" d="${box(9, 24, 62, 34, 8)}"/></g>
<path fill="#E9EDFE" d="${circle(27, 41, 9)}"/><path stroke="#C4D0FC" stroke-width="4" d="M43 36h18M43 45h11"/>
<path fill="#FFFFFF" fill-opacity=".9" stroke="${blue}" stroke-width="3" d="${circle(63, 56, 13)}"/><path stroke="${blue}" stroke-width="4" d="M73 66l9 9"/>`,
);

export const offlineIcon = picture(
  90,
  80,
  `<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="M27 62a17 17 0 0 1-2-33.900A22 22 0 0 1 67 27a17.500 17.500 0 0 1-2 35z"/><path stroke="${gray}" stroke-width="3" d="M37 40l16 14M53 40L37 54"/>`,
);

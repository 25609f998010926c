import { blue, box, circle, gray, outline, person, picture, ring, shield } from '@/ui-kit/icons/draw';

const heart =
  'M12 16.6s-4.6-2.75-4.6-5.85A2.6 2.6 0 0 1 12 9.1a2.6 2.6 0 0 1 4.6 1.65c0 3.1-4.600 5.85-4.600 5.850z';

/** Those who may prescribe. */
export const doctorsIcon = outline(`${shield}M12 8.250v6.500M8.750 11.500h6.500`, { color: blue });
/** Those who help by talking. */
export const therapistsIcon = outline(`${ring}${heart}`, { color: blue });

/** A card without anybody on it, and a glass over it. */
export const emptyIcon = picture(
  90,
  80,
  `<g stroke="#C4D0FC" stroke-width="2"><path fill="#FFFFFF" d="${box(17, 4, 62, 30, 8)}"/><path fill="#FFFFFF" d="${box(9, 24, 62, 34, 8)}"/></g>
<path fill="#E9EDFE" d="${circle(27, 41, 9)}"/><path stroke="#C4D0FC" stroke-width="4" d="M43 36h18M43 45h11"/>
<path fill="#FFFFFF" fill-opacity=".9" stroke="${blue}" stroke-width="3" d="${circle(63, 56, 13)}"/><path stroke="${blue}" stroke-width="4" d="M73 66l9 9"/>`,
);

/** Nobody answers to the name. */
export const searchEmptyIcon = picture(
  90,
  80,
  `<path fill="#E9EDFE" d="${circle(41, 36, 32)}"/><g transform="translate(23 17) scale(1.5)"><path stroke="#91A7FA" stroke-width="1.7" d="${person}"/></g>
<path stroke="${blue}" stroke-width="3" d="${circle(41, 36, 32)}"/><path stroke="${blue}" stroke-width="5" d="M65 60l15 15"/>`,
);

export const offlineIcon = picture(
  90,
  80,
  `<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="M27 62a17 17 0 0 1-2-33.900A22 22 0 0 1 67 27a17.500 17.500 0 0 1-2 35z"/><path stroke="${gray}" stroke-width="3" d="M37 40l16 14M53 40L37 54"/>`,
);

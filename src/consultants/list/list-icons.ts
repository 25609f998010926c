/*
 * Builds the list's icons once, at module load, from path strings and the shared drawing helpers.
 * The two hint icons are outlines in the same blue, while the empty-search picture is a 90 by 80
 * drawing with its own markup.
 */
import { blue, circle, outline, picture, ring } from '@/ui-kit/icons/draw';
import { insurance, person } from '@/ui-kit/icons/shapes';

/**
 * Joined straight after the ring's path to form one outline, so it has to start with an absolute
 * move.
 */
const heart =
  'M12 16.6s-4.6-2.75-4.6-5.85A2.6 2.6 0 0 1 12 9.1a2.6 2.6 0 0 1 4.6 1.65c0 3.1-4.600 5.85-4.600 5.850z';

/** Those who may prescribe. */
export const doctorsHintIcon = outline(insurance, { color: blue });
/** Those who help by talking. */
export const therapistsHintIcon = outline(`${ring}${heart}`, { color: blue });

/** No consultant has the name. */
export const searchEmptyIcon = picture(
  90,
  80,
  `<path fill="#E9EDFE" d="${circle(41, 36, 32)}"/><g transform="translate(23 17) scale(1.5)"><path stroke="#91A7FA" stroke-width="1.7" d="${person}"/></g>
<path stroke="${blue}" stroke-width="3" d="${circle(41, 36, 32)}"/><path stroke="${blue}" stroke-width="5" d="M65 60l15 15"/>`,
);

import { circle, gray, green, ink, outline, ring } from '@/ui-kit/icons/draw';
import { calendar, circledTick, person } from '@/ui-kit/icons/shapes';

export const recordedEventSvg = outline(`${ring}M10 8.5v7l5.5-3.5z`, { color: ink });
export const upComingEventSvg = outline(calendar, { color: ink });
export const withCertificateSvg = outline(
  `${circle(12, 9, 6.25)}M8.25 14.25L7 21.25l5-2.75 5 2.75-1.25-7M9.75 9l1.5 1.5 3-3.25`,
  { color: gray },
);
export const numberOfSeatsGroupTherapy = outline(person, { color: gray });
export const registeredSvg = outline(circledTick, { color: green });

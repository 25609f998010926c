import { box, circle, gray, outline } from '@/ui-kit/icons/draw';
import { briefcase, envelope, star } from '@/ui-kit/icons/shapes';

export const emailMethodIcon = outline(envelope);
export const codeMethodIcon = outline(star);

const frame = box(2.75, 2.75, 18.5, 18.5, 4);
export const badgeIcon = outline(`${frame}${circle(12, 9.25, 2.75)}M7 17.5a5 4.25 0 0 1 10 0`, {
  color: gray,
});
export const twoPeopleIcon = outline(
  `${frame}${circle(9.75, 9.5, 2.25)}M5.75 16.75a4 3.75 0 0 1 8 0M14.5 7.5a2.25 2.25 0 0 1 0 4M16.25 13.6a3.9 3.9 0 0 1 2 3.15`,
  { color: gray },
);
export const briefcaseIcon = outline(briefcase, { color: gray });

import { circle, gray, ink, outline, picture } from '@/ui-kit/icons/draw';

/** The stages of a program. Other cards use this icon too. */
export { milestonesProgramIcon as mileStonesSVG } from '@/ui-kit/icons/schedule';

export const usersIcon = outline(
  `${circle(9, 8, 3.5)}M2.75 19.75a6.25 5.75 0 0 1 12.5 0M15.5 4.75a3.5 3.5 0 0 1 0 6.5M17.5 14.5a5.8 5.8 0 0 1 3.75 5.25`,
  { color: gray },
);
export const meditationIcon = outline(
  `${circle(12, 5.25, 2.5)}M12 10.25c-3 0-4 2.25-5 5.25M12 10.25c3 0 4 2.25 5 5.25M9.5 12v4.5L4.5 18.25c-1 .5-.75 2.25.5 2.25h14c1.25 0 1.5-1.75.5-2.25l-5-1.75V12`,
  { color: ink },
);
export const discountIcon = outline(
  `M6.5 17.5l11-11${circle(7.75, 7.75, 2.25)}${circle(16.25, 16.25, 2.25)}`,
  {
    color: ink,
  },
);
const playDisc = (color: string, opacity: number) =>
  picture(
    56,
    56,
    `<circle cx="28" cy="28" r="28" fill="${color}" fill-opacity="${opacity}"/><path fill="#FFFFFF" d="M23 19.6a1.5 1.5 0 0 1 2.3-1.27l12.6 8.4a1.5 1.5 0 0 1 0 2.54l-12.6 8.4A1.5 1.5 0 0 1 23 36.4z"/>`,
  );
export const playIcon = playDisc(ink, 0.56);
/** On a dark ground. */
export const lightPlayIcon = playDisc('#FFFFFF', 0.4);

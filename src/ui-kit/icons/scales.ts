/*
 * Builds the emblems of the questionnaires as white SVG strings. They go through `emblem`, which
 * shows the usual grid of 24 at 40, so lines of 1.5 come out 2.5 wide. The shapes are joined from
 * shared parts and local path data.
 */
import { circle, dot, outline, ring } from './draw';
import { heart, roundBubble, star } from './shapes';

// The emblems of the self-assessments. They are white, since they always stand on a colour.
const emblem = (data: string) => outline(data, { color: '#FFFFFF', size: 40 });
/**
 * `y` is the height of the eyes, and the mouth starts 3.25 below them: 10.75 in the star puts it
 * at 14.
 */
const smile = (y: number) =>
  `${dot(9.25, y)}${dot(14.75, y)}M9 ${y + 3.25}c.75.9 1.8 1.4 3 1.4s2.25-.5 3-1.4`;

export const PHQIcon = emblem(
  'M7 15.25a4.25 4.25 0 0 1-.4-8.48 5.75 5.75 0 0 1 11.1 1.23A3.65 3.65 0 0 1 17.5 15.25zM8.25 18.5l-1 2.25M12.5 18.5l-1 2.25M16.75 18.5l-1 2.25',
);
/**
 * A pulse line crosses the heart.
 */
export const GADIcon = emblem(`${heart()}M3.5 11.5h4.25l1.75-3 3 6 1.75-3h6.25`);
/**
 * Two arrows chase each other around a tick.
 */
export const Y_BOCS = emblem(
  'M20.25 9.5A8.75 8.75 0 0 0 4.6 7.3M3.75 3.25V7.5H8M3.75 14.5a8.75 8.75 0 0 0 15.65 2.2M20.25 20.75V16.5H16M9 12l2.25 2.25L15.25 10',
);
export const selfEsteem = emblem(`${star}${smile(10.75)}`);
export const burnoutIcon = emblem(
  'M12 2.75c.5 3.1 2.1 4.7 3.9 6.6 1.75 1.85 3.35 3.7 3.35 6.15 0 3.4-3 5.75-7.25 5.75S4.75 18.9 4.75 15.5c0-2 .85-3.65 2.25-4.9.15 1.5.8 2.5 1.9 3-.6-4 .3-8.3 3.1-10.85z',
);
export const shynessIcon = emblem(`${heart()}${smile(10.25)}`);
export const npdIcon = emblem(
  'M12 2.75c3.65 0 6.25 2.95 6.25 6.75S15.65 16.25 12 16.25 5.75 13.3 5.75 9.5 8.35 2.75 12 2.75zM10.75 16.25V20a1.25 1.25 0 0 0 2.5 0v-3.75M9 9.5l3-3M11 11.75l4-4',
);
export const molIcon = emblem(
  `${ring}M15.9 8.1l-2 5.05a1.3 1.3 0 0 1-.75.75L8.1 15.9l2-5.05a1.3 1.3 0 0 1 .75-.75z`,
);
export const psychologicalWellbeingIcon = emblem(
  'M12 4c2.5 2.2 3.9 5 3.9 7.9s-1.4 5.7-3.9 7.9c-2.5-2.2-3.9-5-3.9-7.9S9.5 6.2 12 4zM8.5 9.7a12 12 0 0 0-5.75-1.45C2.75 15 6.6 19.8 12 19.8s9.25-4.8 9.25-11.55A12 12 0 0 0 15.5 9.7',
);
/**
 * The rings' centres are 7.5 apart with radii of 5.5, so they overlap by 3.5.
 */
export const marriageReadinessIcon = emblem(
  `${circle(8.25, 15.75, 5.5)}${circle(15.75, 15.75, 5.5)}M6.75 2.75h3l1.5 2.25-3 3.25-3-3.25z`,
);
/**
 * A puzzle piece with knobs on its top and right sides.
 */
export const marriageProblemSolvingIcon = emblem(
  'M3.75 9.25a2 2 0 0 1 2-2h1.9a.6.6 0 0 0 .55-.85 2.5 2.5 0 1 1 4.6 0 .6.6 0 0 0 .55.85h1.9a2 2 0 0 1 2 2v1.9a.6.6 0 0 0 .85.55 2.5 2.5 0 1 1 0 4.6.6.6 0 0 0-.85.55v1.9a2 2 0 0 1-2 2h-9.5a2 2 0 0 1-2-2z',
);
export const loveLanguageIcon = emblem(`${roundBubble}${heart(12, 12.25, 0.5)}`);

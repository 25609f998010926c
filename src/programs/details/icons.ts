import { blue, box, circle, outline } from '@/ui-kit/icons/draw';
import { askingBubble, calendar, heart } from '@/ui-kit/icons/shapes';

const inBlue = (data: string) => outline(data, { color: blue });

/** What a program holds: a sheet with a heart, a calendar with ticks, a bubble that asks, notes that sound. */
export const stagesIcon = inBlue(
  `M19.25 9V5.75a3 3 0 0 0-3-3h-8.5a3 3 0 0 0-3 3v12.5a3 3 0 0 0 3 3h2.5M8.25 7.25h7.5M8.25 11.25h4${heart(16.5, 17, 0.5)}`,
);
export const sessionsIcon = inBlue(`${calendar}M7.25 14l1 1 1.75-2M13 14h3.75M7.25 18l1 1 1.75-2M13 18h3.75`);
export const exercisesIcon = inBlue(askingBubble);
export const meditationsIcon = inBlue(
  `${box(2.75, 2.75, 18.5, 18.5, 4)}${circle(8, 15.25, 1.5)}${circle(14, 13.75, 1.5)}M9.5 15.25V8.5l6-1.5v6.75M18.25 9.5v4`,
);

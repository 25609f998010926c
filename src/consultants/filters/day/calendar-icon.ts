import { outline } from '@/ui-kit/icons/draw';

/** A calendar with a clock: any other day and time. */
export const calendarIconSvg = (color = '#FFFFFF') =>
  outline(
    'M20.25 9.5V7.25A2.75 2.75 0 0 0 17.5 4.5h-12a2.75 2.75 0 0 0-2.75 2.75v10.5A2.75 2.75 0 0 0 5.5 20.5h3.75M7.5 2.5v4M15.5 2.5v4M2.75 9.5h17.5M16.75 12.5a4.5 4.5 0 1 0 0 9 4.5 4.5 0 0 0 0-9zM16.75 14.75v2.4l1.5 1',
    { color },
  );

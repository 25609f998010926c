import { blue, gray, outline } from './draw';
import { bookedDate, calendar, clock, writtenBubble } from './shapes';

export const availabilityIcon = outline(
  'M17.25 7.75V6.25a2.75 2.75 0 0 0-2.75-2.75h-9A2.75 2.75 0 0 0 2.75 6.25v8.5A2.75 2.75 0 0 0 5.5 17.5h2.25M6.5 1.75v3.5M13.5 1.75v3.5M2.75 7.75h14.5M14 10.75a3.75 3.75 0 1 0 0 7.5 3.75 3.75 0 0 0 0-7.5zM14 12.75v1.9l1.25.85',
  { color: gray, size: 20, grid: 20 },
);
export const birthDateIcon = outline(calendar, { color: gray });
export const dateEventIcon = birthDateIcon;
export const timeEventIcon = outline(clock, { color: gray });
export const milestonesProgramIcon = outline(
  'M6 21.25V3.5M6 4.5h11.9a.75.75 0 0 1 .62 1.17L16.25 9l2.27 3.33a.75.75 0 0 1-.62 1.17H6',
  { color: gray },
);
export const sessionProgramIcon = outline(writtenBubble, { color: gray });
export const bookedIcon = outline(bookedDate, { color: blue });

import { blue, gray, outline } from '@/ui-kit/icons/draw';
import { circledTick, clock, person } from '@/ui-kit/icons/shapes';

export {
  calendarDateIcon as dateAndTimeIcon,
  calendarIcon as addToCalendarIcon,
  durationIcon,
  packageIcon,
  prescriptionIcon as prescreptionIcon,
  recommendationIcon,
  UserSVGIcon as familyMemberIcon,
} from '../card/icons';

export const uniqueIdIcon = outline('M9.75 3.25l-2.5 17.5M16.75 3.25l-2.5 17.5M4 8.75h16.75M3.25 15.25H20', {
  color: gray,
});
export const appointmentTypeIcon = outline(
  'M3.25 6.25a3 3 0 0 1 3-3h4.1a3 3 0 0 1 2.1.9l7.4 7.4a3 3 0 0 1 0 4.25l-4.05 4.05a3 3 0 0 1-4.25 0l-7.4-7.4a3 3 0 0 1-.9-2.1zM7.9 8.1h.2',
  { color: gray },
);
export const appointmentStatusIcon = outline(circledTick, { color: gray });

export const viewProfileIcon = outline(person, { color: blue });
export const rescheduleIcon = outline(clock);

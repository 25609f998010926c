import { readRowIcon } from '@/ui-kit/icons/RowIcon';
import {
  calendarDateIcon,
  calendarIcon,
  calendarTimeIcon,
  chatIconSVG,
  durationIcon,
  packageIcon,
  prescriptionIcon,
  recommendationIcon,
  starIcon,
} from './icons';

/** Lets the first cards of a list appear sooner. */
export function readAppointmentIcons() {
  for (const icon of [calendarDateIcon, calendarTimeIcon, durationIcon, packageIcon]) readRowIcon(icon);
  readRowIcon(chatIconSVG, 'WhiteBase');
  for (const icon of [starIcon, prescriptionIcon, recommendationIcon, calendarIcon]) {
    readRowIcon(icon, 'BlackBase');
  }
}

import { readRowIcon } from '@/ui-kit/icons/RowIcon';
import { actionIcons, iconColor } from './action-icons';
import { type CardAction } from './actions';
import * as icons from './icons';

/** Lets the first cards of a list appear sooner. */
export function readAppointmentIcons() {
  for (const [action, icon] of Object.entries(actionIcons))
    readRowIcon(icon, iconColor(action as CardAction));
  for (const color of ['RedBase', 'BlueBase', 'WhiteBase'] as const)
    readRowIcon(icons.informationIcon, color);
  const when = [icons.calendarDateIcon, icons.calendarTimeIcon, icons.durationIcon];
  const how = [icons.categoryIcon, icons.locationIcon, icons.UserSVGIcon, icons.packageIcon];
  for (const icon of [...when, ...how, icons.programIcon, icons.unknownIcon]) readRowIcon(icon);
}

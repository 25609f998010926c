import { type CurrentAppointment, type FamilyMemberRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import {
  appointmentStatusIcon,
  appointmentTypeIcon,
  dateAndTimeIcon,
  durationIcon,
  familyMemberIcon,
  packageIcon,
  uniqueIdIcon,
} from './icons';

/** One fact about a session. */
export type InfoCell = {
  icon: string;
  title: string;
  subtitle: string;
  hide?: boolean;
  showCopyIcon?: boolean;
  showStatus?: boolean;
};

/** What every session says of itself. A value that is missing leaves its cell out. */
export function getList(appointment: CurrentAppointment): InfoCell[] {
  // A reassurance session has no hour: the consultant answers throughout the day.
  const hide = appointment.isVelmorAppointment;
  const { dataAndTimeLabel, durationLabel, categoryLabel, statusLabel, packageLabel } = appointment;
  const kind = [categoryLabel, appointment.isInPersonSession && strings.inPerson].filter(Boolean).join(' • ');
  return [
    { icon: dateAndTimeIcon, title: strings.date_AND_Time, subtitle: dataAndTimeLabel, hide },
    { icon: durationIcon, title: strings.appointmentDuration2, subtitle: durationLabel, hide },
    { icon: uniqueIdIcon, title: strings.ID, subtitle: appointment.uniqueID ?? '', showCopyIcon: true },
    { icon: appointmentTypeIcon, title: strings.type, subtitle: kind },
    { icon: appointmentStatusIcon, title: strings.status, subtitle: statusLabel, showStatus: true },
    { icon: packageIcon, title: strings.isPackage, subtitle: packageLabel },
  ];
}

/** Whom the session is for, once the patient's family is known. */
export function familyCell(
  { familyMember }: CurrentAppointment,
  family: readonly FamilyMemberRecord[],
): InfoCell | undefined {
  const member = familyMember ? family.find(({ _id }) => _id === familyMember) : undefined;
  if (!member) return undefined;
  const relation = member.customRelation || localText(member.relation?.name);
  return {
    icon: familyMemberIcon,
    title: strings.forFamilyMember,
    subtitle: relation ? `${member.name} (${relation})` : member.name,
  };
}

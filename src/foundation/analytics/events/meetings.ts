import { type EventTable } from '../report';
import { now, underscored } from './properties';

type SupportGroup = {
  title: string;
  cost: number;
  /** The first host's; missing where nobody hosts it. */
  consultantName?: string;
  speciality?: string;
  consultantImage?: string;
};

/** Events and support groups, called so to keep them apart from what is reported. */
export const meetingEvents = {
  /** Cards of other meetings are opened unheard. */
  supportGroupPressed: (group: SupportGroup) => {
    const properties = {
      'Consultant Name': group.consultantName,
      'Date & Time': now(),
      Cost: group.cost,
      'Consultant type': group.speciality,
      'Doctor image': group.consultantImage,
      'Supprt group name': group.title,
    };
    return [
      ['engagement', 'View Support Group details', properties],
      ['recording', 'View Support Group details', underscored(properties)],
      ['app', 'viewSupportGroupDetails', properties],
      ['engagement', 'Support Group', properties],
      ['recording', 'Support Group', underscored(properties)],
      ['app', 'supportGroup', properties],
      ['attribution', 'Support_Group', properties],
    ];
  },
} satisfies EventTable;

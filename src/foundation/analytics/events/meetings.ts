/*
 * Builds the messages for opening a support group's card, sharing a meeting and rating one. Each
 * method gathers its properties once, then gives recording the result of `underscored` and the
 * others the plain object, if they get properties at all. Times come from `now()` during the call,
 * so call a method when the action happens.
 */
import { type EventTable } from '../report';
import { now, underscored } from './properties';

type SupportGroup = {
  title: string;
  cost: number;
  /** The first host's; missing for a meeting without a host. */
  consultantName?: string;
  speciality?: string;
  consultantImage?: string;
};

/** Events and support groups, called so to keep them apart from what is reported. */
export const meetingEvents = {
  /** Opening the card of another meeting isn't reported. */
  supportGroupPressed: (group: SupportGroup) => {
    // Serves two event names, 'View Support Group details' and 'Support Group', so one press gives
    // seven messages. Attribution gets only the second name. Without a host the consultant's
    // fields stay in as undefined.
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
  shared: ({ title, cost }: Pick<SupportGroup, 'title' | 'cost'>) => {
    const properties = { Time: now(), Cost: cost, 'Event name': title };
    return [
      ['engagement', 'Event- Share button clicked', properties],
      ['recording', 'Event- Share button clicked', underscored(properties)],
      ['app', 'eventShareButtonClicked', properties],
      ['attribution', 'Event_Share_button_clicked', properties],
    ];
  },
  // The number and the comment go to engagement and recording only; the app and attribution learn
  // just that a rating was submitted.
  rated: ({ rate, comment }: { rate: number; comment: string }) => {
    const properties = { 'rating number': rate, 'rating comment': comment };
    return [
      ['engagement', 'Rating submission after session', properties],
      ['recording', 'Rating submission after session', underscored(properties)],
      ['app', 'ratingSubmissionAfterSession'],
      ['attribution', 'Rating_submission_after_session'],
    ];
  },
} satisfies EventTable;

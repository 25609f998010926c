/*
 * Turns what happens around an appointment into lists of messages, each naming a service, an event
 * and, where there are any, its properties. The functions only build and return these lists;
 * sending is left to the caller. One occurrence often goes to several services, and each has its
 * own spelling of the name and sometimes of the keys.
 */
import { formatDate } from '@/foundation/text';
import { consultantLink } from '@/foundation/share-links';
import { type EventTable, type ServiceMessage } from '../report';
import { underscored } from './properties';

/** What may be known of an appointment outside. Recommendations, prescriptions and persons are none of it. */
type Session = {
  _id: string;
  uniqueID?: string;
  type?: string;
  status?: string;
  appointment_status?: string;
  tag?: string;
  category?: string;
  duration?: number;
  dateV3?: string;
  startSlot?: number;
  endSlot?: number;
};

/**
 * What a card shows on top of the session. `detailsOpened` accepts it too and leaves these
 * additions out.
 */
type Card = Session & {
  consultantId: string;
  consultantName: string;
  consultantImage: string;
  start: Date | number;
};

/**
 * The fields are picked by name and not spread: the record passed in may carry more than the type
 * tells, and a spread would send all of it.
 */
const detailsOpened = (session: Session): ServiceMessage => {
  const { _id, uniqueID, type, status, appointment_status, tag, category } = session;
  const { duration, dateV3, startSlot, endSlot } = session;
  const kind = { _id, uniqueID, type, status, appointment_status, tag, category };
  return [
    'product',
    'to_appointment-details',
    { appointment: { ...kind, duration, dateV3, startSlot, endSlot } },
  ];
};

/**
 * `satisfies` checks the entries against the table's type and still keeps each function's own
 * parameters for its callers.
 */
export const appointmentEvents = {
  listShown: ({ isOngoing }: { isOngoing: boolean }) => {
    const properties = { Status: isOngoing ? 'Ongoing' : 'Completed' };
    return [
      ['engagement', 'Appointment Status Viewed', properties],
      ['recording', 'Appointment Status Viewed', properties],
      ['app', 'appointmentStatusViewed', properties],
      ['attribution', 'Appointment_Status_Viewed', properties],
    ];
  },
  /** Takes the appointment's record and keeps most of it back. */
  detailsOpened: (session: Session) => [detailsOpened(session)],
  cardPressed: (card: Card) => {
    const properties = {
      'Consultant Name': card.consultantName,
      // The services know it with the blank.
      'Date & Time': ` ${formatDate(card.start, 'DD MMM YYYY h:mm A')}`,
      'Appointment id': card._id,
      'Appointment Status': card.status,
      'Doctor image': card.consultantImage,
      URL: consultantLink(card.consultantId),
    };
    // Pressing a card includes the report of the opened details, so a caller that also reports
    // `detailsOpened` for the same press would count it twice. Only the recording gets its keys
    // through `underscored`.
    return [
      detailsOpened(card),
      ['engagement', 'Appointment Clicked', properties],
      ['recording', 'Appointment Clicked', underscored(properties)],
      ['app', 'appointmentClicked', properties],
      ['attribution', 'Appointment_Clicked', properties],
    ];
  },
  programOpened: ({ name, consultantName }: { name: string; consultantName: string }) => [
    ['product', 'Programs viewed', { title: name, 'Consultant name': consultantName }],
  ],
  /** For the session only: the written part of a rating stays with the service. */
  ratedInChat: ({ rate, consultantName }: { rate: number; consultantName: string }) => [
    ['product', 'Session Rated', { rate }],
    ['product', 'Rating submitted', { rate, 'Consultant name': consultantName }],
  ],
  rated: () => [
    ['attribution', 'rating_submitted'],
    ['app', 'feedbackPressedAndGiven'],
  ],
  surveyFilled: () => [['product', 'fill_session_survey']],
  // The same id goes out under 'Program Id' for engagement and `Program_Id` for the other two.
  plannedProgramChosen: ({ programId }: { programId: string }) => [
    ['engagement', 'Programs by consultant clicked', { 'Program Id': programId }],
    ['recording', 'Programs by consultant clicked', { Program_Id: programId }],
    ['app', 'programsByConsultantClicked', { Program_Id: programId }],
  ],
} satisfies EventTable;

/*
 * Builds the messages for the way to a booking: the press on a consultant, the choice of package
 * and time, the instant session, and the entries on the home screen. An entry usually gathers its
 * properties once and hands them to several services under the name each one knows. Nothing is
 * sent from here, and the functions keep no state between calls.
 */
import { consultantLink, shareLink } from '@/foundation/share-links';
import { type EventTable } from '../report';
import { consultantProperties, isoTime, now, type ShownConsultant, underscored } from './properties';

type BookedConsultant = ShownConsultant & {
  /** What the patient pays with insurance; without it the consultant's price counts. */
  insuranceCost?: string | number;
  /**
   * Decides which price `started` reports.
   */
  serviceType: 'program' | 'scheduled' | 'insuranceScheduled';
};

type ChosenSession = {
  consultantId: string;
  consultantType: string;
  consultantImage: string;
  minutes: number;
  numberOfAppointments: number;
  /** The package's, in percent. */
  discount?: number | null;
  start: Date | number | string;
  /** As the sheet shows it. */
  cost: string | number;
};

type InstantChoice = {
  /** Empty when both will do. */
  gender?: string | null;
  /** The names of the chosen feelings. */
  feelings: string[];
};

/**
 * The choice and what the session costs. It goes whole into `instantProperties`, which reads only
 * gender and feelings.
 */
type InstantSession = InstantChoice & {
  cost: string | number;
  counselingType: string;
  consultantType: string;
};

/**
 * Only the empty string becomes 'Both'; null or undefined stays as it is. The feelings 'Sad' and
 * 'Tired' become 'Sad,Tired', and none at all give an empty text.
 */
const instantProperties = ({ gender, feelings }: InstantChoice) => ({
  'Consultant gender': gender === '' ? 'Both' : gender,
  'Feelings chosen': feelings.join(','),
});

export const bookingEvents = {
  /** Every tap, before anything is checked. */
  bookNowPressed: () => [['product', 'Book now process started']],
  // The service type chooses the price: with a `costValue` of 250 and an `insuranceCost` of 30,
  // 'insuranceScheduled' reports 30, while 'scheduled' and 'program' report 250.
  started: (consultant: BookedConsultant) => {
    const { serviceType, insuranceCost } = consultant;
    const isInsurance = serviceType === 'insuranceScheduled';
    // The consultant's properties are spread first, so the `Cost` chosen here wins over one of the
    // same name among them.
    const properties = {
      ...consultantProperties(consultant),
      Cost: isInsurance ? insuranceCost : consultant.costValue,
      isInsurance,
    };
    // The service type is added message by message because app analytics takes it as
    // `Service_Type` and not with the blank.
    return [
      ['attribution', 'Book_Now', { ...properties, 'Service Type': serviceType }],
      ['engagement', 'Book Now', { ...properties, 'Service Type': serviceType }],
      ['recording', 'Book Now', underscored({ ...properties, 'Service Type': serviceType })],
      ['app', 'bookNow', { ...properties, Service_Type: serviceType }],
    ];
  },
  packageChosen: () => [['product', 'Package and duration selected']],
  timeChosen: () => [['product', 'Time selected']],
  // Of the discount only its presence goes out: 15 gives true; 0, null and undefined give false.
  sessionChosen: (session: ChosenSession) => {
    const properties = {
      Duration: session.minutes,
      'Consultant type': session.consultantType,
      Consultations: session.numberOfAppointments,
      'Date & Time': isoTime(session.start),
      'Discount present': Boolean(session.discount),
      Cost: session.cost,
      'Doctor image': session.consultantImage,
      URL: consultantLink(session.consultantId),
    };
    return [
      ['engagement', 'Book Now - Next Clicked', properties],
      ['recording', 'Book Now - Next Clicked', underscored(properties)],
      ['app', 'bookNowNextClicked', properties],
      ['attribution', 'Book_Now_Next_Clicked', properties],
    ];
  },

  // The link is the same for each choice, as no consultant is known yet.
  instantContinued: (choice: InstantChoice) => {
    const properties = { ...instantProperties(choice), URL: shareLink('halvio/instance/all') };
    return [
      ['engagement', 'Instant Counseling - Continue Clicked', properties],
      ['recording', 'Instant Counseling - Continue Clicked', underscored(properties)],
      ['app', 'instantCounselingContinueClicked', properties],
      ['attribution', 'Instant_Counseling_Continue_Clicked', properties],
    ];
  },
  // Uses the same 'Book Now' names as `started`; the fixed service type 'instant' tells the two
  // apart.
  instantStarted: (session: InstantSession) => {
    const properties = {
      Time: now(),
      ...instantProperties(session),
      Cost: session.cost,
      Type: session.counselingType,
      'Consultant Type': session.consultantType,
      'Service Type': 'instant',
    };
    // One object serves three of the messages, so its values can't differ between them.
    return [
      ['engagement', 'Book Now', properties],
      ['recording', 'Book Now', underscored(properties)],
      ['app', 'bookNow', properties],
      ['attribution', 'Book_Now', properties],
    ];
  },
} satisfies EventTable;

/**
 * Shared by several messages below, so nothing may change it in place.
 */
const scheduled = { type: 'Scheduled' };

/** The ways into a booking that stand on the home screen. */
export const bookingOptionEvents = {
  // App analytics gets two events for one press: the clinic's own, and the general click on the
  // home screen with the clinic's name as the item.
  clinicPressed: ({ id, name }: { id: string; name: string }) => [
    ['engagement', 'Clinic Clicked', { id, Name: name }],
    ['recording', 'Clinic Clicked', { id, Name: name }],
    ['app', 'clinicClicked', { id, Name: name }],
    ['app', 'homeScreenClick', { section: 'Services_list', clicked_item: name }],
    ['attribution', 'Clinic_Clicked', { id, Name: name }],
  ],
  clinicOpened: () => [['product', 'Book Service Clicked', scheduled]],
  flowGiven: ({ flow }: { flow: string }) => [
    ['engagement', 'clinic chosen', { 'Flow Type': flow }],
    ['recording', 'clinic chosen', { Flow_Type: flow }],
    ['app', 'clinicChosen', { Flow_Type: flow }],
    ['attribution', 'Clinic_Clicked', { 'Flow Type': flow }],
  ],
  // Contains the same product event as `clinicOpened`; reporting both for one choice would count
  // it twice.
  clinicChosenInSheet: () => [
    ['product', 'Book Service Clicked', scheduled],
    ['attribution', 'Services_Chosen_Home_screen', scheduled],
    ['engagement', 'Services Chosen - Home screen', scheduled],
    ['recording', 'Services Chosen - Home screen', scheduled],
    ['app', 'servicesChosenHomeScreen', scheduled],
  ],
  // Tells product analytics, engagement and attribution at once. The messages for the recording
  // and app analytics are in `instantPressRecorded`, so a press needs both entries to reach all
  // five.
  instantPressed: ({ genderFlow }: { genderFlow: string }) => {
    const properties = { type: 'Instant', genderFlow };
    return [
      ['product', 'Book Service Clicked', properties],
      ['engagement', 'Services Chosen - Home screen', properties],
      ['attribution', 'Services_Chosen_Home_screen', properties],
    ];
  },
  /** For `recordAction`: without a recording these stay untold. */
  instantPressRecorded: ({ genderFlow }: { genderFlow: string }) => [
    ['recording', 'Services Chosen - Home screen', { type: 'Instant', genderFlow }],
    ['app', 'servicesChosenHomeScreen', { type: 'Instant', genderFlow }],
    ['recording', 'Instant appointment Gender test', { genderFlow }],
    ['app', 'instantAppointmentGenderTest', { genderFlow }],
    ['app', 'homeScreenClick', { section: 'Services_list', clicked_item: 'Instant' }],
  ],
} satisfies EventTable;

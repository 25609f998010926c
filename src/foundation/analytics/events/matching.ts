/*
 * Builds the messages for finding a consultant: the filter, the clinics and the guiding questions.
 * A method only returns its list, and many of the later ones tell just engagement and recording.
 * Clinic presses and the booking count are split over several methods, so which of them are called
 * together decides what is counted.
 */
import { type EventTable } from '../report';

/** What the filter screen can choose. */
type Selection = {
  language: string | null;
  speciality: string | null;
  typeId: string | null;
  subTypeId: string | null;
  gender: string | null;
  subcategory: string[];
  subTypes: string[];
  businessType: string[];
  budget: number[];
};

type Clinic = { id: string; name: string };

export const matchingEvents = {
  filterApplied: (selection: Selection) => {
    // The fields are picked one by one, so the report holds these nine and nothing else that the
    // caller's object may carry. Nulls and empty lists are passed on as they are, and the arrays
    // are shared with the caller, not copied. Product learns only that a filter was applied.
    const { language, speciality, typeId, subTypeId, gender } = selection;
    const { subcategory, subTypes, businessType, budget } = selection;
    const single = { language, speciality, typeId, subTypeId, gender };
    const chosen = { ...single, subcategory, subTypes, businessType, budget };
    return [
      ['product', 'Filter Applied'],
      ['engagement', 'Filter Applied - Counselling', chosen],
      ['recording', 'Filter Applied - Counselling', chosen],
      ['app', 'filterAppliedCounselling', chosen],
      ['attribution', 'Filter_Applied_Counselling', chosen],
    ];
  },
  filterReset: () => [
    ['product', 'Filter Skipped'],
    ['engagement', 'Show all consultants clicked'],
    ['recording', 'Show all consultants clicked'],
    ['app', 'showAllConsultantsClicked'],
    ['attribution', 'Show_all_consultants_clicked'],
  ],

  clinicPressed: ({ id, name }: Clinic) => [
    ['engagement', 'Clinic Clicked', { id, Name: name }],
    ['recording', 'Clinic Clicked', { id, Name: name }],
    ['app', 'clinicClicked', { id, Name: name }],
    ['attribution', 'Clinic_Clicked', { id, Name: name }],
  ],
  clinicOpened: () => [['product', 'Book Service Clicked', { type: 'Scheduled' }]],
  // Contains the 'Scheduled' booking message itself, which for a clinic comes from `clinicOpened`.
  // Calling both for one press would count 'Book Service Clicked' twice.
  subClinicPressed: ({ id, name }: Clinic) => [
    ['product', 'Book Service Clicked', { type: 'Scheduled' }],
    ['engagement', 'Clinic Clicked', { id, Name: name }],
    ['recording', 'Clinic Clicked', { id, Name: name }],
    ['app', 'clinicClicked', { id, Name: name }],
  ],
  // Only the app's key depends on `isSubClinic`: true sends 'Flow Type', false `Flow_Type`. The
  // other three services keep one key in both cases.
  flowGiven: ({ flow, isSubClinic }: { flow: string; isSubClinic: boolean }) => [
    ['engagement', 'clinic chosen', { 'Flow Type': flow }],
    ['recording', 'clinic chosen', { Flow_Type: flow }],
    ['app', 'clinicChosen', isSubClinic ? { 'Flow Type': flow } : { Flow_Type: flow }],
    ['attribution', 'clinic_chosen', { 'Flow Type': flow }],
  ],

  // A missing `isFlowA` counts as false, so it is reported as 'FLOW_B'.
  questionsOpened: ({ isFlowA }: { isFlowA?: boolean }) => {
    const properties = { flowType: isFlowA ? 'FLOW_A' : 'FLOW_B' };
    return [
      ['recording', 'Guiding_Entrance', properties],
      ['app', 'guidingEntrance', properties],
    ];
  },
  lookalikePressed: () => [
    ['recording', 'Lookalike_card'],
    ['app', 'lookalikeCard'],
  ],
  startedOver: () => [
    ['engagement', 'Redo filter'],
    ['recording', 'Redo filter'],
  ],
  allConsultantsPressed: () => [
    ['engagement', 'Show all consultants clicked - Onboarding'],
    ['recording', 'Show all consultants clicked - Onboarding'],
  ],
  /** Both only where the profile had to be fetched first, after `consultantEvents.profileFetched`. */
  guideCardPressed: ({ consultantId }: { consultantId: string }) => [
    ['engagement', 'Consultant Clicked - Onboarding', { consultant: consultantId }],
    ['recording', 'Consultant Clicked - Onboarding', { consultant: consultantId }],
  ],
  guideBookNowPressed: ({ consultantId }: { consultantId: string }) => [
    ['engagement', 'Book Now - Onboarding ', { consultant: consultantId }],
    ['recording', 'Book Now - Onboarding ', { consultant: consultantId }],
  ],
} satisfies EventTable;

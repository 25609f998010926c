/*
 * Builds the messages for insurance, from linking a policy and checking eligibility to choosing a
 * service or symptom and paying. Recording and the app hear of every step, and engagement only of
 * `linked` and `refused`. Those two also carry the user's id and a UTC time from `dateAndTime`,
 * which relies on the plugin that is added when the module loads.
 */
import dayjs from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { type EventTable } from '../report';

// Adds `dayjs.utc`, without which `dateAndTime` would throw. It runs on import, before any method
// below can be called.
dayjs.extend(utc);

/**
 * UTC makes times comparable between patients in different zones, and the 'en' locale, set on this
 * one value and not globally, keeps am and pm in English whatever language the app uses. Five past
 * two in the afternoon UTC ends in '02:05 pm'.
 */
const dateAndTime = () => dayjs.utc().locale('en').format('YYYY/MM/DD hh:mm a');

type Refusal = {
  userId?: string;
  /** Among the reasons for which a policy itself doesn't count. */
  isUnauthorized: boolean;
  reason?: string;
};

type Chosen = { id: string; itemCode: string };

export const insuranceEvents = {
  linked: ({ userId }: { userId?: string }) => {
    const properties = { user_id: userId, date_and_time: dateAndTime() };
    return [
      ['engagement', 'authorized', properties],
      ['recording', 'authorized', properties],
      ['app', 'authorized', properties],
    ];
  },
  // The flag picks the event name, one for all three services: true reports 'unauthorized', false
  // 'unaccepted'. A missing `reason` or `userId` stays in as undefined.
  refused: ({ userId, isUnauthorized, reason }: Refusal) => {
    const name = isUnauthorized ? 'unauthorized' : 'unaccepted';
    const properties = { user_id: userId, date_and_time: dateAndTime(), reason };
    return [
      ['engagement', name, properties],
      ['recording', name, properties],
      ['app', name, properties],
    ];
  },
  successShown: () => [
    ['recording', 'CCHI Verified Success', {}],
    ['app', 'cchiVerifiedSuccess', {}],
  ],
  failureShown: () => [
    ['recording', 'CCHI Verified Failure', {}],
    ['app', 'cchiVerifiedFailure', {}],
  ],

  servicesShown: () => [
    ['recording', 'Consultant Type viewed'],
    ['app', 'consultantTypeViewed'],
  ],
  servicesFailed: ({ message }: { message: string }) => [
    ['recording', 'Consultant Type failed', { message }],
    ['app', 'consultantTypeFailed', { message }],
  ],
  // Picks the two fields by name, so anything else on the object that a caller passes isn't
  // reported. `symptomChosen` does the same.
  serviceChosen: ({ id, itemCode }: Chosen) => [
    ['recording', 'Consultant Type chosen', { id, itemCode }],
    ['app', 'consultantTypeChosen', { id, itemCode }],
  ],

  identityPressed: () => [
    ['recording', 'ID Verification'],
    ['app', 'idVerification'],
  ],
  linkingPressed: () => [
    ['recording', 'CCHI Verification Clicked'],
    ['app', 'cchiVerificationClicked'],
  ],
  eligibilityPressed: () => [
    ['recording', 'Eligibility Verification Clicked'],
    ['app', 'eligibilityVerificationClicked'],
  ],
  bookingPressed: () => [
    ['recording', 'Insurance Appointment Clicked'],
    ['app', 'insuranceAppointmentClicked'],
  ],
  eligibilityConfirmed: () => [
    ['recording', 'Eligibility Verified Success'],
    ['app', 'Eligibility Verified Success'],
  ],
  eligibilityFailed: () => [
    ['recording', 'Eligibility Verified Failure'],
    ['app', 'Eligibility Verified Failure'],
  ],

  complaintOpened: () => [
    ['recording', 'Insurance preauth'],
    ['app', 'insurancePreauth'],
  ],
  symptomChosen: ({ id, itemCode }: Chosen) => [
    ['recording', 'Symptoms chosen', { id, itemCode }],
    ['app', 'symptomsChosen', { id, itemCode }],
  ],
  paid: () => [
    ['recording', 'Insurance payment viewed'],
    ['app', 'insuranceFlowAfterPayment'],
  ],
} satisfies EventTable;

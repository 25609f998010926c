import type { appointmentsStrings } from '@/appointments/strings';
import type { assessmentsStrings } from '@/assessments/strings';
import type { bookingStrings } from '@/booking/strings';
import type { businessStrings } from '@/business/strings';
import type { callsStrings } from '@/calls/strings';
import type { chatStrings } from '@/chat/strings';
import type { chatMessagesStrings } from '@/chat-messages/strings';
import type { checkoutStrings } from '@/checkout/strings';
import type { communityStrings } from '@/community/strings';
import type { consultantProfileStrings } from '@/consultant-profile/strings';
import type { consultantsStrings } from '@/consultants/strings';
import type { eventsCoursesStrings } from '@/events-courses/strings';
import { foundationStrings } from './strings';
import type { homeStrings } from '@/home/strings';
import type { insuranceStrings } from '@/insurance/strings';
import type { matchingStrings } from '@/matching/strings';
import type { medicalStrings } from '@/medical/strings';
import type { membershipStrings } from '@/membership/strings';
import type { moodStrings } from '@/mood/strings';
import type { moreStrings } from '@/more/strings';
import type { patientProfileStrings } from '@/patient-profile/strings';
import type { programsStrings } from '@/programs/strings';
import { serverStrings } from '@/server/strings';
import { shellStrings } from '@/shell/strings';
import { signInStrings } from '@/sign-in/strings';
import type { sharedStrings } from '@/shared/strings';
import type { supportStrings } from '@/support/strings';
import { uiKitStrings } from '@/ui-kit/strings';
import type { walletStrings } from '@/wallet/strings';

const wayIn = [foundationStrings, serverStrings, shellStrings, signInStrings, uiKitStrings] as const;

export type StringTable = (typeof appointmentsStrings)['en'] &
  (typeof assessmentsStrings)['en'] &
  (typeof bookingStrings)['en'] &
  (typeof businessStrings)['en'] &
  (typeof callsStrings)['en'] &
  (typeof chatStrings)['en'] &
  (typeof chatMessagesStrings)['en'] &
  (typeof checkoutStrings)['en'] &
  (typeof communityStrings)['en'] &
  (typeof consultantProfileStrings)['en'] &
  (typeof consultantsStrings)['en'] &
  (typeof eventsCoursesStrings)['en'] &
  (typeof foundationStrings)['en'] &
  (typeof homeStrings)['en'] &
  (typeof insuranceStrings)['en'] &
  (typeof matchingStrings)['en'] &
  (typeof medicalStrings)['en'] &
  (typeof membershipStrings)['en'] &
  (typeof moodStrings)['en'] &
  (typeof moreStrings)['en'] &
  (typeof patientProfileStrings)['en'] &
  (typeof programsStrings)['en'] &
  (typeof serverStrings)['en'] &
  (typeof shellStrings)['en'] &
  (typeof signInStrings)['en'] &
  (typeof sharedStrings)['en'] &
  (typeof supportStrings)['en'] &
  (typeof uiKitStrings)['en'] &
  (typeof walletStrings)['en'];

/**
 * What the way in shows. The first screen waits for this file, so `feature-texts.ts` adds the texts of all
 * that follows.
 */
export const stringTables = {
  en: Object.assign({}, ...wayIn.map((part) => part.en)) as StringTable,
  ar: Object.assign({}, ...wayIn.map((part) => part.ar)) as StringTable,
};

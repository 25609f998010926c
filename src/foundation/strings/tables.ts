import { appointmentsStrings } from '@/appointments/strings';
import { assessmentsStrings } from '@/assessments/strings';
import { bookingStrings } from '@/booking/strings';
import { businessStrings } from '@/business/strings';
import { callsStrings } from '@/calls/strings';
import { chatStrings } from '@/chat/strings';
import { chatMessagesStrings } from '@/chat-messages/strings';
import { checkoutStrings } from '@/checkout/strings';
import { communityStrings } from '@/community/strings';
import { consultantProfileStrings } from '@/consultant-profile/strings';
import { consultantsStrings } from '@/consultants/strings';
import { eventsCoursesStrings } from '@/events-courses/strings';
import { foundationStrings } from './strings';
import { homeStrings } from '@/home/strings';
import { insuranceStrings } from '@/insurance/strings';
import { matchingStrings } from '@/matching/strings';
import { medicalStrings } from '@/medical/strings';
import { membershipStrings } from '@/membership/strings';
import { moodStrings } from '@/mood/strings';
import { moreStrings } from '@/more/strings';
import { patientProfileStrings } from '@/patient-profile/strings';
import { programsStrings } from '@/programs/strings';
import { serverStrings } from '@/server/strings';
import { shellStrings } from '@/shell/strings';
import { signInStrings } from '@/sign-in/strings';
import { supportStrings } from '@/support/strings';
import { uiKitStrings } from '@/ui-kit/strings';
import { walletStrings } from '@/wallet/strings';

const parts = [
  signInStrings,
  consultantsStrings,
  consultantProfileStrings,
  bookingStrings,
  checkoutStrings,
  appointmentsStrings,
  chatStrings,
  chatMessagesStrings,
  callsStrings,
  homeStrings,
  assessmentsStrings,
  patientProfileStrings,
  matchingStrings,
  walletStrings,
  programsStrings,
  eventsCoursesStrings,
  communityStrings,
  moodStrings,
  membershipStrings,
  insuranceStrings,
  medicalStrings,
  businessStrings,
  supportStrings,
  moreStrings,
  shellStrings,
  serverStrings,
  uiKitStrings,
  foundationStrings,
] as const;

export type StringTable = (typeof signInStrings)['en'] &
  (typeof consultantsStrings)['en'] &
  (typeof consultantProfileStrings)['en'] &
  (typeof bookingStrings)['en'] &
  (typeof checkoutStrings)['en'] &
  (typeof appointmentsStrings)['en'] &
  (typeof chatStrings)['en'] &
  (typeof chatMessagesStrings)['en'] &
  (typeof callsStrings)['en'] &
  (typeof homeStrings)['en'] &
  (typeof assessmentsStrings)['en'] &
  (typeof patientProfileStrings)['en'] &
  (typeof matchingStrings)['en'] &
  (typeof walletStrings)['en'] &
  (typeof programsStrings)['en'] &
  (typeof eventsCoursesStrings)['en'] &
  (typeof communityStrings)['en'] &
  (typeof moodStrings)['en'] &
  (typeof membershipStrings)['en'] &
  (typeof insuranceStrings)['en'] &
  (typeof medicalStrings)['en'] &
  (typeof businessStrings)['en'] &
  (typeof supportStrings)['en'] &
  (typeof moreStrings)['en'] &
  (typeof shellStrings)['en'] &
  (typeof serverStrings)['en'] &
  (typeof uiKitStrings)['en'] &
  (typeof foundationStrings)['en'];

export const stringTables = {
  en: Object.assign({}, ...parts.map((part) => part.en)) as StringTable,
  ar: Object.assign({}, ...parts.map((part) => part.ar)) as StringTable,
};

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
import { homeStrings } from '@/home/strings';
import { insuranceStrings } from '@/insurance/strings';
import { matchingStrings } from '@/matching/strings';
import { medicalStrings } from '@/medical/strings';
import { membershipStrings } from '@/membership/strings';
import { moodStrings } from '@/mood/strings';
import { moreStrings } from '@/more/strings';
import { patientProfileStrings } from '@/patient-profile/strings';
import { programsStrings } from '@/programs/strings';
import { sharedStrings } from '@/shared/strings';
import { supportStrings } from '@/support/strings';
import { walletStrings } from '@/wallet/strings';
import { addTexts } from '@/foundation/strings';

/** The texts of everything behind the way in. Whatever is loaded for that imports this file. */
addTexts([
  appointmentsStrings,
  assessmentsStrings,
  bookingStrings,
  businessStrings,
  callsStrings,
  chatStrings,
  chatMessagesStrings,
  checkoutStrings,
  communityStrings,
  consultantProfileStrings,
  consultantsStrings,
  eventsCoursesStrings,
  homeStrings,
  insuranceStrings,
  matchingStrings,
  medicalStrings,
  membershipStrings,
  moodStrings,
  moreStrings,
  patientProfileStrings,
  programsStrings,
  sharedStrings,
  supportStrings,
  walletStrings,
]);

import { type ComponentType } from 'react';

import { appointmentsScreens, type AppointmentsRoutes } from '@/appointments/routes';
import { assessmentsScreens, type AssessmentsRoutes } from '@/assessments/routes';
import { bookingScreens, type BookingRoutes } from '@/booking/routes';
import { businessScreens, type BusinessRoutes } from '@/business/routes';
import { callsScreens, type CallsRoutes } from '@/calls/routes';
import { chatScreens, type ChatRoutes } from '@/chat/routes';
import { chatMessagesScreens, type ChatMessagesRoutes } from '@/chat-messages/routes';
import { checkoutScreens, type CheckoutRoutes } from '@/checkout/routes';
import { communityScreens, type CommunityRoutes } from '@/community/routes';
import { consultantProfileScreens, type ConsultantProfileRoutes } from '@/consultant-profile/routes';
import { consultantsScreens, type ConsultantsRoutes } from '@/consultants/routes';
import { eventsCoursesScreens, type EventsCoursesRoutes } from '@/events-courses/routes';
import { homeScreens, type HomeRoutes } from '@/home/routes';
import { insuranceScreens, type InsuranceRoutes } from '@/insurance/routes';
import { matchingScreens, type MatchingRoutes } from '@/matching/routes';
import { medicalScreens, type MedicalRoutes } from '@/medical/routes';
import { membershipScreens, type MembershipRoutes } from '@/membership/routes';
import { moodScreens, type MoodRoutes } from '@/mood/routes';
import { moreScreens, type MoreRoutes } from '@/more/routes';
import { patientProfileScreens, type PatientProfileRoutes } from '@/patient-profile/routes';
import { programsScreens, type ProgramsRoutes } from '@/programs/routes';
import { signInScreens, type SignInRoutes } from '@/sign-in/routes';
import { supportScreens, type SupportRoutes } from '@/support/routes';
import { walletScreens, type WalletRoutes } from '@/wallet/routes';
import { shellScreens, type ShellRoutes } from '@/shell/routes';

export type RootRoutes = ShellRoutes &
  SignInRoutes &
  ConsultantsRoutes &
  ConsultantProfileRoutes &
  BookingRoutes &
  CheckoutRoutes &
  AppointmentsRoutes &
  ChatRoutes &
  ChatMessagesRoutes &
  CallsRoutes &
  HomeRoutes &
  AssessmentsRoutes &
  PatientProfileRoutes &
  MatchingRoutes &
  WalletRoutes &
  ProgramsRoutes &
  EventsCoursesRoutes &
  CommunityRoutes &
  MoodRoutes &
  MembershipRoutes &
  InsuranceRoutes &
  MedicalRoutes &
  BusinessRoutes &
  SupportRoutes &
  MoreRoutes;

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace
  namespace ReactNavigation {
    interface RootParamList extends RootRoutes {}
  }
}

export const rootScreens: Record<keyof RootRoutes, ComponentType> = {
  ...shellScreens,
  ...signInScreens,
  ...consultantsScreens,
  ...consultantProfileScreens,
  ...bookingScreens,
  ...checkoutScreens,
  ...appointmentsScreens,
  ...chatScreens,
  ...chatMessagesScreens,
  ...callsScreens,
  ...assessmentsScreens,
  ...patientProfileScreens,
  ...homeScreens,
  ...matchingScreens,
  ...walletScreens,
  ...programsScreens,
  ...eventsCoursesScreens,
  ...communityScreens,
  ...moodScreens,
  ...membershipScreens,
  ...insuranceScreens,
  ...medicalScreens,
  ...businessScreens,
  ...supportScreens,
  ...moreScreens,
};

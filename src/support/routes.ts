import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';

/** The session that the patient comes from. */
type About = { appointmentId?: string } | undefined;

export type SupportRoutes = {
  'tickets-screen': About;
  HelpCenter: About;
  'refund-survey-screen': About;
  'numbers-for-you': undefined;
};

export const supportScreens = defineScreens<SupportRoutes>({
  'tickets-screen': lazy(() => import('./tickets/TicketsScreen')),
  HelpCenter: lazy(() => import('./help/HelpCenter')),
  'refund-survey-screen': lazy(() => import('./refund/RefundSurvey')),
  'numbers-for-you': lazy(() => import('./numbers/ImportantNumbers')),
});

import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';

export type SupportRoutes = {
  'tickets-screen': undefined;
  /** With an appointment it helps to cancel that one. */
  HelpCenter: { appointmentId?: string } | undefined;
  'refund-survey-screen': undefined;
  'numbers-for-you': undefined;
};

export const supportScreens = defineScreens<SupportRoutes>({
  'tickets-screen': LaterScreen,
  HelpCenter: lazy(() => import('./HelpCenter')),
  'refund-survey-screen': LaterScreen,
  'numbers-for-you': lazy(() => import('./numbers/ImportantNumbers')),
});

import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type SupportRoutes = {
  'tickets-screen': undefined;
  HelpCenter: undefined;
  'refund-survey-screen': undefined;
  'numbers-for-you': undefined;
};

export const supportScreens = defineScreens<SupportRoutes>({
  'tickets-screen': LaterScreen,
  HelpCenter: LaterScreen,
  'refund-survey-screen': LaterScreen,
  'numbers-for-you': LaterScreen,
});

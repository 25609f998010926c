import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type MoreRoutes = {
  'patient-profile': undefined;
  notification: undefined;
  vatPdfScreen: undefined;
  WebViewScreen:
    | {
        url?: string;
        title?: string;
      }
    | undefined;
};

export const moreScreens = defineScreens<MoreRoutes>({
  'patient-profile': LaterScreen,
  notification: LaterScreen,
  vatPdfScreen: LaterScreen,
  WebViewScreen: LaterScreen,
});

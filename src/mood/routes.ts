import { LaterScreen } from '@/ui-kit/states/LaterScreen';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type MoodRoutes = {
  'mood-history-screen':
    | {
        showToggles?: boolean;
      }
    | undefined;
  'mood-details-screen': undefined;
};

export const moodScreens = defineScreens<MoodRoutes>({
  'mood-history-screen': LaterScreen,
  'mood-details-screen': LaterScreen,
});

import { lazy } from '@/foundation/lazy';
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
  'mood-history-screen': lazy(() => import('./records/MoodHistory')),
  'mood-details-screen': lazy(() => import('./records/MoodDetails')),
});

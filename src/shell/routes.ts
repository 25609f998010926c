import { lazy } from 'react';
import { type TabLabel } from '@/foundation/navigation/tabs';
import { defineScreens } from '@/foundation/navigation/define-screens';

export type ShellRoutes = {
  'home-bottom-tabs':
    | {
        screen?: TabLabel;
        params?: {
          isTransferred?: boolean;
          showCreateModal?: boolean;
          showInstantConsultModal?: boolean;
        };
      }
    | undefined;
  'force-update-screen': { storeUrl?: string; text?: { ar?: string; en?: string } } | undefined;
  'logger-screen': undefined;
};

export const shellScreens = defineScreens<ShellRoutes>({
  'home-bottom-tabs': lazy(() => import('./tabs/HomeBottomTabs')),
  'force-update-screen': lazy(() => import('./force-update/ForceUpdateScreen')),
  'logger-screen': lazy(() => import('./request-log/LoggerScreen')),
});

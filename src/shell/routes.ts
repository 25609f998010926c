import { envConfig } from '@/foundation/env-config';
import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type TabLabel } from '@/foundation/navigation/tabs';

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

/** The patient sees one of these two first. They are loaded before they are drawn. */
export const HomeBottomTabs = lazy(() => import('./tabs/HomeBottomTabs'));
export const HomeTab = lazy(() =>
  envConfig.hasOnePageHome ? import('@/home/one-page/HomeHOC') : import('@/home/frame/NewHomeV2'),
);

export const shellScreens = defineScreens<ShellRoutes>({
  'home-bottom-tabs': HomeBottomTabs,
  'force-update-screen': lazy(() => import('./force-update/ForceUpdateScreen')),
  'logger-screen': lazy(() => import('./request-log/LoggerScreen')),
});

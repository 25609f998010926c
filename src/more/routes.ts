import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type NotificationRecord } from '@/server/support';

export type MoreRoutes = {
  'patient-profile': undefined;
  notification: undefined;
  'notification-details': { notificationItem?: NotificationRecord } | undefined;
  vatPdfScreen: undefined;
  WebViewScreen: { url?: string; title?: string } | undefined;
};

export const moreScreens = defineScreens<MoreRoutes>({
  'patient-profile': lazy(() => import('./profile/PatientProfile')),
  notification: lazy(() => import('./inbox/NotificationsScreen')),
  'notification-details': lazy(() => import('./inbox/NotificationDetailsScreen')),
  vatPdfScreen: lazy(() => import('./documents/VatPdf')),
  WebViewScreen: lazy(() => import('./documents/WebViewPage')),
});

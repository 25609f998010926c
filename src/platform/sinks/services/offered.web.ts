import { type Offered } from './types';

/** The others count installations, or bring a script that sends more than it is told. */
export const offered: Offered = {
  productAnalytics: { key: 'MIX_PANEL_API_KEY', load: () => import('./product-analytics') },
  crashReports: { key: 'CRASH_REPORTING_DSN', load: () => import('./crash-reports.web') },
  supportMessaging: { key: 'SUPPORT_APP_ID', load: () => import('./support.web') },
};

import { type Offered } from './types';

export const offered: Offered = {
  productAnalytics: { key: 'MIX_PANEL_API_KEY', load: () => import('./product-analytics') },
  crashReports: { key: 'CRASH_REPORTING_DSN', load: () => import('./crash-reports.native') },
  supportMessaging: { key: 'SUPPORT_APP_ID', load: () => import('./support.native') },
  appAnalytics: { key: 'HAS_FIREBASE', load: () => import('./app-analytics.native') },
  attribution: { key: 'ATTRIBUTION_APP_TOKEN', load: () => import('./attribution.native') },
  sessionRecording: { key: 'RECORDING_ORG', load: () => import('./recording.native') },
  engagement: { key: 'ENGAGEMENT_LICENSE', load: () => import('./engagement.native') },
};

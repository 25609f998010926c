import { hasBegun } from './begun.native';
import { type Offered } from './types';

async function loadSupport() {
  const code = await import('./support.native');
  await code.begin();
  return code;
}

async function loadEngagement() {
  if (!(await hasBegun('engagement'))) throw new Error('It begins with the next start of the app.');
  return import('./engagement.native');
}

export const offered: Offered = {
  productAnalytics: { key: 'MIX_PANEL_API_KEY', load: () => import('./product-analytics') },
  crashReports: { key: 'CRASH_REPORTING_DSN', load: () => import('./crash-reports.native') },
  supportMessaging: { key: 'SUPPORT_APP_ID', load: loadSupport },
  appAnalytics: { key: 'HAS_FIREBASE', load: () => import('./app-analytics.native') },
  attribution: { key: 'ATTRIBUTION_APP_TOKEN', load: () => import('./attribution.native') },
  sessionRecording: { key: 'RECORDING_ORG', load: () => import('./recording.native') },
  engagement: { key: 'ENGAGEMENT_LICENSE', load: loadEngagement },
};

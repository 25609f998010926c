import { captureException, init, setUser } from '@sentry/react-native';
import { type SinkImplementation } from '../registry';

/** Sentry. By itself it would also tell the console's texts, requested addresses, and the use of the app. */
export const service: SinkImplementation<'crashReports'> = {
  start({ dsn, appHangTracking = false }) {
    init({
      dsn,
      beforeBreadcrumb: () => null,
      maxBreadcrumbs: 0,
      sendDefaultPii: false,
      attachScreenshot: false,
      attachViewHierarchy: false,
      enableAppHangTracking: appHangTracking,
      enableAutoPerformanceTracing: false,
      enableAutoSessionTracking: false,
      enableCaptureFailedRequests: false,
    });
  },
  setUser,
  captureError: (error, extra) => captureException(error, { extra }),
};

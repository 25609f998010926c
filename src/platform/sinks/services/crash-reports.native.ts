import { captureException, init, setUser } from '@sentry/react-native';
import { type SinkImplementation } from '../registry';

/** Sentry. It would also tell what was written to the console, which addresses were asked, and how the app was used. */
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

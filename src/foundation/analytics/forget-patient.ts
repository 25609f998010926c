import { crashReports, supportMessaging } from '@/platform/sinks';
import { webengage } from './engagement';
import { segmentClient } from './product-analytics';
import { sessionRecorder } from './session-recorder';

/** Whatever is reported from now on is about somebody whom no service knows. */
export function forgetPatient() {
  segmentClient.reset();
  webengage.user.logout();
  sessionRecorder.shutdown();
  supportMessaging.logout();
  crashReports.setUser(null);
}

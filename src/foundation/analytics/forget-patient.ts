import { crashReports, supportMessaging } from '@/platform/sinks';
import { webengage } from './engagement';
import { segmentClient } from './product-analytics';
import { sessionRecorder } from './session-recorder';

/** The outside services take what is reported from now on for an unknown visitor's. */
export function forgetPatient() {
  segmentClient.reset();
  webengage.user.logout();
  sessionRecorder.shutdown();
  supportMessaging.logout();
  crashReports.setUser(null);
}

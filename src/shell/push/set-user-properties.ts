import { type PatientUser } from '@/foundation/store';
import { appAnalytics } from '@/platform/sinks';

export function setUserProperties({ id, nationalIdVerified, isYaqeenVerified }: PatientUser) {
  appAnalytics.setUserId(id);
  appAnalytics.setUserProperty('patient_nationalIdVerified', String(Boolean(nationalIdVerified)));
  appAnalytics.setUserProperty('patient_id', id);
  appAnalytics.setUserProperty('patient_isYaqeenVerified', String(Boolean(isYaqeenVerified)));
}

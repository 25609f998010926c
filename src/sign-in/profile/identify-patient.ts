import { segmentClient } from '@/foundation/analytics';
import { type PatientUser } from '@/foundation/store';

/** Tells product analytics who the patient is. */
export function identifyPatient({ id, name, email, communicationChannel }: PatientUser) {
  // The box for news covers the address too.
  const mayWrite = communicationChannel?.includes('SMS');
  segmentClient.identify(`patient:${id}`, { name, email: mayWrite ? email?.trim() : null, user_id: id });
}

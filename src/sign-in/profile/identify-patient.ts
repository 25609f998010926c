import { segmentClient } from '@/foundation/analytics';
import { type PatientUser } from '@/foundation/store';

/** Tells product analytics who the patient is. */
export function identifyPatient({ id, name, email, communicationChannel }: PatientUser) {
  // The server's name for the box for news, which also allows e-mails.
  const mayWrite = communicationChannel?.includes('SMS');
  segmentClient.identify(`patient:${id}`, { name, email: mayWrite ? email?.trim() : null, user_id: id });
}

import { serverNow } from '@/foundation/server-time';
import { type AppointmentRecord, type PatientUser } from '@/foundation/store';
import { ageOf } from '@/foundation/text';

const DAY = 86_400_000;

type Patient = Pick<PatientUser, 'nationalId' | 'date_of_birth'>;
type Session = Pick<AppointmentRecord, 'id' | 'completed_at' | 'duration' | 'firstCompletedPaidAppointment'>;

/** Names the text that says why there is no medical report of a session, or "identity" while the patient has none. */
export function reportRefusal(patient: Patient, appointment: Session, now = serverNow()) {
  const { id, completed_at = now, duration = Infinity, firstCompletedPaidAppointment } = appointment;
  if (!patient.nationalId) return 'identity';
  if ((ageOf(patient.date_of_birth, new Date(now)) ?? 18) < 18) return 'sorryLessThan18Age';
  if (now - completed_at >= 30 * DAY) return 'sorryMore30Days';
  if (id !== undefined && id === firstCompletedPaidAppointment && duration < 45) {
    return 'sorrylessThan45Mins';
  }
  return undefined;
}

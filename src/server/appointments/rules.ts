import { isStaging } from '@/foundation/constants';
import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { type CancelReasonRecord } from './records';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** Shorter sessions say too little about a consultant. */
export const DontRateConsultantInAppointmentDuration = 5;

/** Whether it was completed in the last three whole days. Without a date it counts as just now. */
function isFresh({ status, duration = 0, completed_at }: AppointmentRecord, now: number) {
  const days = Math.trunc((now - (completed_at ?? now)) / DAY);
  return status === 'completed' && duration > DontRateConsultantInAppointmentDuration && days <= 3;
}

/** Whether the patient is asked to rate this session. Its program may be asked about first. */
export const awaitsRating = (appointment: AppointmentRecord, now: number) =>
  isFresh(appointment, now) && !appointment.rate?.rate;

/** Long enough for a judgement of the consultant. */
export const wasHeld = ({ durationPercentage = 0 }: AppointmentRecord) =>
  durationPercentage >= 30 || isStaging;

export const mayBeRated = (appointment: AppointmentRecord, now: number) =>
  awaitsRating(appointment, now) && wasHeld(appointment);

/** Whether the survey may follow, which comes after the rating. */
export const mayBeSurveyed = (appointment: AppointmentRecord, now: number) =>
  isFresh(appointment, now) && Boolean(appointment.rate?.rate) && !appointment.surveyRate;

/** Needs the insurer's approval. A record that doesn't say whether it is a follow-up needs none. */
export const isPreAuthorisation = ({ coveredByInsurance, isInsuranceFollowUp }: AppointmentRecord) =>
  coveredByInsurance === true && isInsuranceFollowUp === false;

/** The insurer doesn't pay for it. */
export const isRefused = (appointment: AppointmentRecord) =>
  isPreAuthorisation(appointment) && appointment.insurancePreAuthRequestStatus === 'rejected';

/** Whether an instant session still waits for a consultant. One that is over, called off or refused doesn't. */
export const awaitsConsultant = (appointment: AppointmentRecord) =>
  !appointment.consultant &&
  ['pending', 'on-going'].includes(appointment.status ?? '') &&
  !isRefused(appointment);

/** Whether the insurer must still be asked to approve it. For instant sessions the booking itself asks. */
export const lacksRequest = (appointment: AppointmentRecord) =>
  isPreAuthorisation(appointment) &&
  (appointment.status ?? 'pending') === 'pending' &&
  appointment.type !== 'instant' &&
  !appointment.insurancePreAuthRequestStatus;

/** Whether the consultant only holds its time until the patient has paid. */
export const lacksPayment = ({ heldByConsultant, appointment_status, status }: AppointmentRecord) =>
  heldByConsultant === true && appointment_status === 'un-paid' && (status ?? 'pending') === 'pending';

/** The insurer hasn't approved it, or has refused. */
export const lacksApproval = (appointment: AppointmentRecord) =>
  isPreAuthorisation(appointment) &&
  !['approved', 'accepted'].includes(appointment.insurancePreAuthRequestStatus ?? '');

/** Whether a card leads to the chat. Only sessions that are booked by time have to be paid first. */
export function offersChat(appointment: AppointmentRecord) {
  const { status, type, isInPersonSession, isVelmorAppointment, appointment_status } = appointment;
  if (lacksApproval(appointment) || status === 'expired' || isInPersonSession) return false;
  return type !== 'scheduled' || Boolean(isVelmorAppointment) || appointment_status !== 'un-paid';
}

/** The reasons that can be given by now. That the consultant didn't come can't be said at once. */
export const offeredReasons = (reasons: CancelReasonRecord[], startsAt: number | undefined, now: number) =>
  reasons.filter(
    ({ allowAfterDurationInMin: minutes }) =>
      minutes === 0 || (startsAt !== undefined && now > startsAt + minutes * MINUTE),
  );

/** Whether there is a session left to cancel, and a reason for it. */
export function mayBeCancelled(appointment: AppointmentRecord, reasons: CancelReasonRecord[], now: number) {
  const { status, type, consultant, progSubscription, isVelmorAppointment, heldByConsultant } = appointment;
  if (isVelmorAppointment || heldByConsultant) return false;
  if (status !== 'pending' || !offeredReasons(reasons, sessionStart(appointment), now).length) return false;
  return type === 'scheduled' ? !progSubscription : type === 'instant' && Boolean(consultant);
}

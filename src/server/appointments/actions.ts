import { type ScheduleSlot, slotInServerTime } from '@/foundation/schedule';
import { sessionStart } from '@/foundation/store';
import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { isUncertain, mapped, settled, statusOf } from '@/server/failures';
import { type SessionRecord } from './appointment-record';
import { readAnew } from './cached';
import { rejectTransferredConsultantAPI, type TransferRejection } from './requests';

/** `readReply` reads what a lost reply would have said, or gives nothing if the change wasn't made. */
const changed = <Reply>(
  appointmentId: string,
  request: Promise<Reply>,
  readReply: (now: SessionRecord) => Reply | undefined,
  mayHideYes?: (failure: unknown) => boolean,
) => settled(request, { find: () => readAnew(appointmentId).then(readReply), mayHideYes });

const ifCancelled = ({ status }: SessionRecord) => (status === 'cancelled' ? { status } : undefined);

export type Cancellation = { appointmentId: string; cancelReason: string };

async function sendCancellation({ appointmentId, cancelReason }: Cancellation) {
  const address = path`api/appointments/${appointmentId}/cancel`;
  const { data } = await mapped(http.put<unknown>(address, { cancelReason }));
  return { status: asText(asRecord(asRecord(data).updatedAppointment).status) };
}

/** Gives the status that the appointment has now. */
export const cancelAppointmentAPI = (cancellation: Cancellation) =>
  changed(cancellation.appointmentId, sendCancellation(cancellation), ifCancelled);

export type NewTime = { appointmentId: string; slot: ScheduleSlot };

/** Moves an appointment to another time in its consultant's schedule. Gives the time in its record. */
export function rescheduleAppointmentAPI({ appointmentId, slot }: NewTime) {
  const complementaryDate = slot.complementaryDate ?? undefined;
  const { date, slot: startSlot } = slotInServerTime(slot);
  const time = { dateV3: date, startSlot, start_time: startSlot };
  const body = { date, slot: startSlot, complementaryDate, appointmentId };
  return changed(
    appointmentId,
    mapped(http.put<unknown>('api/appointments/reschedule', body)).then(() => time),
    (now) => (sessionStart(now) === sessionStart({ ...now, ...time }) ? time : undefined),
    // The time may be taken by this same session, if an earlier press worked and its reply got lost.
    (failure) => isUncertain(failure) || statusOf(failure) === 409,
  );
}

/** The session is cancelled and paid back. */
export const rejectTransferAPI = (rejection: TransferRejection) =>
  changed(rejection.appointmentId, rejectTransferredConsultantAPI(rejection), ifCancelled);

export type ConsultantRating = {
  patient: string;
  consultant: string;
  appointment: string;
  /** 1 to 5, as `qualityContact`. */
  rate: number;
  qualityContact: number;
  details: string;
};

/** Gives the rating that the appointment has now. */
export const rateConsultantAPI = (rating: ConsultantRating) =>
  changed(
    rating.appointment,
    mapped(http.post<unknown>('api/rates/rate-consultant', rating)).then(
      (): NonNullable<SessionRecord['rate']> => ({ rate: rating.rate, details: rating.details }),
    ),
    ({ rate }) => (rate?.rate ? rate : undefined),
    // The next press after a lost reply is refused, since the session is rated already.
    () => true,
  );

/** The appointment and the answer to each question: 1 to 5, or yes and no. */
type QualitySurvey = { appointment: string } & Record<string, number | boolean | string>;

export async function sendQualitySurveyAPI(survey: QualitySurvey): Promise<void> {
  await mapped(http.put<unknown>('v2.0/api/survey/quality-surveys', survey));
}

import { type ScheduleSlot, slotInServerTime } from '@/foundation/schedule';
import { asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { gotNoReply, mapped, NotConfirmedError } from '@/server/failures';
import { getAppointmentById } from './requests';

export type Cancellation = { appointmentId: string; cancelReason: string };

/** Gives the status that the appointment has now. */
export async function cancelAppointmentAPI({ appointmentId, cancelReason }: Cancellation) {
  try {
    const { data } = await mapped(
      http.put<unknown>(path`api/appointments/${appointmentId}/cancel`, { cancelReason }),
    );
    return { status: asText(asRecord(asRecord(data).updatedAppointment).status) };
  } catch (failure) {
    if (!gotNoReply(failure) && !(failure instanceof NotConfirmedError)) throw failure;
    // The reply that got lost may have been a yes.
    const appointment = await getAppointmentById(appointmentId).catch(() => undefined);
    if (appointment?.status !== 'cancelled') throw failure;
    return { status: appointment.status };
  }
}

export type NewTime = { appointmentId: string; slot: ScheduleSlot };

/** Moves an appointment to a time of its consultant's schedule. */
export async function rescheduleAppointmentAPI({ appointmentId, slot }: NewTime): Promise<void> {
  const complementaryDate = slot.complementaryDate ?? undefined;
  const body = { ...slotInServerTime(slot), complementaryDate, appointmentId };
  await mapped(http.put<unknown>('api/appointments/reschedule', body));
}

export type ConsultantRating = {
  patient: string;
  consultant: string;
  appointment: string;
  /** 1 to 5, as `qualityContact`. */
  rate: number;
  qualityContact: number;
  details: string;
};

export async function rateConsultantAPI(rating: ConsultantRating): Promise<void> {
  await mapped(http.post<unknown>('api/rates/rate-consultant', rating));
}

/** The appointment and the answer to each question: 1 to 5, or yes and no. */
export type QualitySurvey = { appointment: string } & Record<string, number | boolean | string>;

export async function sendQualitySurveyAPI(survey: QualitySurvey): Promise<void> {
  await mapped(http.put<unknown>('v2.0/api/survey/quality-surveys', survey));
}

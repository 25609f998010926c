import { asFlag, asList, asNumber, asRecord, asText, textOf } from '@/server/app-types';
import { readAppointment, type SessionRecord } from './appointment-record';

export type CancelReasonRecord = {
  _id: string;
  text: string;
  /** What of the price goes back to the patient's wallet. */
  refundPercent: number;
  /** Minutes after the start of the session from which it can be chosen; 0 for always. */
  allowAfterDurationInMin: number;
};

export const readCancelReasons = (body: unknown): CancelReasonRecord[] =>
  asList(body, (value) => {
    const record = asRecord(value);
    return {
      ...record,
      _id: asText(record._id),
      text: textOf(record.text),
      refundPercent: asNumber(record.refundPercent),
      allowAfterDurationInMin: asNumber(record.allowAfterDurationInMin),
    };
  });

/** A course of sessions, or one of the service's programs, that a consultant recommends for a while. */
export type ConsultantTreatmentPlan = {
  _id: string;
  consultant: { _id: string; cost: number; profile_image: string; profile_image_hash: string };
  /** Minutes of one session. */
  appointmentsDuration: number;
  appointmentsCount: number;
  endDate: string;
  additionalDetails: string;
  treatmentDetails: string;
  treatmentPlanGoal: string;
  /** Empty unless it is a program that is recommended. */
  programId: string;
};

export type SuggestedTreatmentPlan = { consultantTreatmentPlan: ConsultantTreatmentPlan | null };

export function readSuggestedPlan(body: unknown): SuggestedTreatmentPlan {
  const plan = asRecord(asRecord(body).consultantTreatmentPlan);
  if (!plan._id) return { consultantTreatmentPlan: null };
  const consultant = asRecord(plan.consultant);
  return {
    consultantTreatmentPlan: {
      ...plan,
      _id: asText(plan._id),
      consultant: {
        ...consultant,
        _id: asText(consultant._id) || asText(plan.consultant),
        cost: asNumber(consultant.cost),
        profile_image: asText(consultant.profile_image),
        profile_image_hash: asText(consultant.profile_image_hash),
      },
      appointmentsDuration: asNumber(plan.appointmentsDuration),
      appointmentsCount: asNumber(plan.appointmentsCount),
      endDate: asText(plan.endDate),
      additionalDetails: asText(plan.additionalDetails),
      treatmentDetails: asText(plan.treatmentDetails),
      treatmentPlanGoal: asText(plan.treatmentPlanGoal),
      programId: asText(plan.programId) || asText(asRecord(plan.programId)._id),
    },
  };
}

export function readLatestPending(body: unknown): { result: SessionRecord | null } {
  const { result } = asRecord(body);
  return { result: result ? readAppointment(result) : null };
}

export const readInstantOffer = (body: unknown) => ({ isEligible: asFlag(asRecord(body).isEligible) });

export const readOldAppointments = (body: unknown) => ({
  hasOldAppointments: asFlag(asRecord(body).hasOldAppointments),
});

export const readEventLink = (body: unknown) => ({ link: asText(asRecord(body).link) });

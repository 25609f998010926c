export { sessionStart } from '@/foundation/store';
export * from './accessors';
export { readAppointment, type SessionConsultant, type SessionRecord } from './appointment-record';
export { getAppointmentPrescription, providePrescriptions } from './prescription';
export type { CancelReasonRecord, ConsultantTreatmentPlan, SuggestedTreatmentPlan } from './records';
export * from './requests';

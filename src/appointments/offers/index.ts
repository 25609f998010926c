export { type HeldAppointment } from './held-session';
export { HomeBookedAppointmentBanner } from './HomeBookedAppointmentBanner';
export { HomeTreatmentPlanBanner } from './HomeTreatmentPlanBanner';
export { ADDITIONAL, type Offer, type OfferedPackage } from './plan-offer';

export { type HeldAppointment } from './held-session';
export { Arrow } from './HomeBanner';
export { HomeBookedAppointmentBanner } from './HomeBookedAppointmentBanner';
export { HomeTreatmentPlanBanner } from './HomeTreatmentPlanBanner';
export { ADDITIONAL, type Offer, type OfferedPackage } from './plan-offer';
export { useRecommendedProgram } from './use-recommended-program';

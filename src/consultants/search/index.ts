export {
  calculateExperience,
  type ConsultantProfile,
  getRespondLabel,
  useConsultantProfile,
} from './use-consultant-profile';
export { getCategory, getNearestIdleTime } from '@/server/consultants/nearest-slot';
export { useInsuranceEligibility, useInsuranceList, useIsAdult } from './insurance';
export { useHalvioPlusSubscription } from './membership';
export { getPaginatedConsultants } from './requests';
export type { ConsultantRequest } from './search-params';
export * from './search-types';
export { type ConsultantsResult, useConsultants } from './use-consultants';
export { useCoupleTherapyConsultants, useSearchConsultants } from './use-name-search';

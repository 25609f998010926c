/** What other features draw and ask of consultants lists. Whole screens are opened by their routes. */
export { LoadingFilters } from './filter-bar/LoadingFilters';
export { CannotFindConsultant } from './list/CannotFindConsultant';
export { ConsultantsList } from './list/ConsultantsList';
export { EmptyComponent } from './list/EmptyComponent';
export { LoadingConsultants } from './list/LoadingConsultants';
export { usePolicies } from './search/use-policies';
export { useConsultants } from './search/use-consultants';
export { useCoupleTherapyConsultants, useSearchConsultants } from './search/use-name-search';

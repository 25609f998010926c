/**
 * What other features draw of a consultants list. The searches behind it are in `@/consultants/search`; whole screens
 * are opened by their routes.
 */
export { ConsultantCard, type ConsultantCardProps } from './card/ConsultantCard';
export { NotifyMe } from './card/NotifyMe';
export { LoadingFilters } from './filters/bar/LoadingFilters';
export { CannotFindConsultant } from './list/CannotFindConsultant';
export { ConsultantsList } from './list/ConsultantsList';
export { EmptyComponent } from './list/EmptyComponent';
export { ListFooter } from '@/ui-kit/lists/ListFooter';
export { LoadingConsultants } from './list/LoadingConsultants';

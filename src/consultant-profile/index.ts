export {
  hasHalvioPlusFreeSession,
  isSingleOnly,
  useConsultantProfileContext,
} from './profile/ConsultantProfileHOC';

export { type ConsultantProfileState, useConsultantProfileContext } from './profile-context';

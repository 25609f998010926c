export { type ConsultantProfileState } from './profile-context';

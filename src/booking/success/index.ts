export { InstantSuccessConsultModal } from './InstantSuccessConsultModal';

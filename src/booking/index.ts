export { DurationList } from './sheet/BookingPages';
export { ConsultModal, type ConsultModalProps } from './sheet/ConsultModal';
export { BackLabel, ConsultModalFooter } from './sheet/ConsultModalFooter';
export { ProfileFooter, type ProfileFooterProps } from './sheet/ProfileFooter';
export { SelectBookModal, type SelectBookModalProps } from './sheet/BookMethod';
export { InstantSuccessConsultModal } from './success/InstantSuccessConsultModal';

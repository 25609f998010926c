export { ConsultModal, type ConsultModalProps } from './sheet/ConsultModal';
export { ProfileFooter, type ProfileFooterProps } from './sheet/ProfileFooter';
export { SelectBookModal, type SelectBookModalProps } from './sheet/BookMethod';
export { InstantSuccessConsultModal } from './success/InstantSuccessConsultModal';

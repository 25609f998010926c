export { ProgramConsultantsHOC } from './ProgramConsultantsHOC';
export { ProgramReservationModal } from './ProgramReservationModal';

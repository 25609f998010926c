export { useProgramConsultantsContext } from './program-consultants-context';
export { ProgramConsultantsHOC } from './ProgramConsultantsHOC';
export { ProgramReservationModal } from './ProgramReservationModal';

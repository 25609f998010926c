export { AppointmentMedicalTestHOC } from './AppointmentMedicalTestHOC';
export { MedicalTestModal } from './MedicalTestModal';
export { MedicalTestModalDetails } from './MedicalTestModalDetails';
export { openResult } from './open-result';

export { AppointmentDetailsVerifyId } from './AppointmentDetailsVerifyId';
export { AppointmentMedicalTestHOC } from './AppointmentMedicalTestHOC';
export { MedicalTestModal } from './MedicalTestModal';
export { MedicalTestModalDetails } from './MedicalTestModalDetails';
export { PrescriptionDetailsModal } from './PrescriptionDetailsModal';

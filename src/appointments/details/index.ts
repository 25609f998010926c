export { AppointmentMedicalTest } from './AppointmentMedicalTest';

export { AppointmentMedicalTest } from './AppointmentMedicalTest';
export { useIsAhead } from './use-is-ahead';

export * from './accessors';
export { type PatientProfileRecord, readPatientProfile } from './profile-record';
export * from './requests';

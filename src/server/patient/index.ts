export * from './accessors';
export { type PatientProfileRecord, readPatientProfile } from './profile-record';
export * from './requests';
export { askIdentityService } from './identity-service';
export { savePatient, updateStoredPatient } from './save-patient';

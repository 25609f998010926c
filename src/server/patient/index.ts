export * from './accessors';
export { getPatientProfile } from './get-patient-profile';
export { type PatientProfileRecord, readPatientProfile } from './profile-record';
export * from './requests';
export { askIdentityService } from './identity-service';
export { type ProfileChange, saveProfile, sentRelative } from './save-profile';
export { savePatient, updateStoredPatient } from './save-patient';

import { type PatientProfileState } from '@/foundation/store/slices/patient-profile';
import { asRecord, type Fields } from '@/server/app-types';

/** The answers of the intake questionnaire, and beside them those of the case study under names of their own. */
export type PatientProfileRecord = Partial<PatientProfileState> & Fields;

/** Null until something was answered. */
export function readPatientProfile(value: unknown): PatientProfileRecord | null {
  const record = asRecord(value);
  return Object.keys(record).length ? record : null;
}

/** How answers are read: anew for each questionnaire that opens, and never kept in the device's storage. */
export const answersAnew = { gcTime: 0, staleTime: 0, meta: { persist: false } } as const;

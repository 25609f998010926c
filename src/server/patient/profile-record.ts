import { type PatientProfileState } from '@/foundation/store/slices/patient-profile';
import { asRecord, type Fields } from '@/server/app-types';

/** The answers of the intake questionnaire, and those of the case study under names of their own. */
export type PatientProfileRecord = Partial<PatientProfileState> & Fields;

/** Null until something was answered. */
export function readPatientProfile(value: unknown): PatientProfileRecord | null {
  const record = asRecord(value);
  return Object.keys(record).length ? record : null;
}

/** For reading answers: each questionnaire that opens asks again, and the device never stores them. */
export const answersAnew = { gcTime: 0, staleTime: 0, meta: { persist: false } } as const;

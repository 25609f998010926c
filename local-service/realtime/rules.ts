import type { Patient } from '../data/server';

/**
 * What stands under a patient's id belongs to that patient alone, also where the id is part of a longer
 * name, as in a chat's: the consultant's id and the patient's. Everything else is open, to guests too.
 */
export function mayUse(patients: Patient[], patientId: string | undefined, path: string) {
  const ids = path.match(/[0-9a-f]{24}/g) ?? [];
  return ids.every((id) => id === patientId || !patients.some((patient) => patient.id === id));
}

import type { Patient } from '../data/server';
import { type Value } from './values';

/**
 * What stands under a patient's id belongs to that patient alone, also where the id is part of a longer
 * name, as in a chat's: the consultant's id and the patient's. A branch that holds such places of others
 * can't be read or written whole, and the root never. Everything else is open, to guests too.
 */
export function mayUse(patients: Patient[], patientId: string | undefined, path: string, value?: Value) {
  const others = new Set(patients.map(({ id }) => id).filter((id) => id !== patientId));
  const isOthers = (name: string) => (name.match(/[0-9a-f]{24}/g) ?? []).some((id) => others.has(id));
  // What is being written may hold null, which takes a place away.
  const holdsOthers = (branch: Value | undefined): boolean =>
    typeof branch === 'object' &&
    Object.entries(branch ?? {}).some(([name, inner]) => isOthers(name) || holdsOthers(inner));
  return /[^/]/.test(path) && !isOthers(path) && !holdsOthers(value);
}

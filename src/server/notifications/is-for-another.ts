const ID = /^[\da-f]{24}$/;

/**
 * Whether a push was meant for another patient. Pushes still reach a device that a patient has left. Only
 * what looks like an id counts, since some pushes may have the patient's name there.
 */
export const isForAnother = (patient: string | undefined, ownId: string) =>
  patient !== undefined && patient !== ownId && ID.test(patient);

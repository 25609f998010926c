const ID = /^[\da-f]{24}$/;

/**
 * Whether a push was meant for another patient: it can still reach the device of one who has left it, or of one who
 * came after. Only what looks like an id counts, since some pushes may hold the patient's name there.
 */
export const isForAnother = (patient: string | undefined, ownId: string) =>
  patient !== undefined && patient !== ownId && ID.test(patient);

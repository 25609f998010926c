/**
 * What payments that aren't known to be paid are kept under, with the rest of their kind's name. A session that expires
 * leaves them on the device: whoever comes back would otherwise pay twice.
 */
export const SENT = '@sent';

export type KeptUnder = `${typeof SENT}${string}`;

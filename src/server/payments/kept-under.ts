/**
 * The names of stored payments that aren't known to be paid begin like this. When a session expires they stay
 * on the device, or a patient who comes back would pay twice.
 */
export const SENT = '@sent';

export const SENT_PURCHASES = '@sentPurchases';
export const SENT_TOP_UPS = '@sentTopUps';
export const SENT_GIFTS = '@sentGifts';

export type KeptUnder = `${typeof SENT}${string}`;

/**
 * The names of stored payments that aren't known to be paid begin like this. When a session expires they stay
 * on the device, or a patient who comes back would pay twice.
 */
export const SENT = '@sent';

export const SENT_PURCHASES = '@sentPurchases';
export const SENT_TOP_UPS = '@sentTopUps';
export const SENT_GIFTS = '@sentGifts';

/** The sessions that are paid and wait for a specialist. A patient whose session expires must still hear of them. */
export const AWAITED_SESSIONS = '@awaitedSession';

/** Those of them whose news the patient has seen. The next payment may end after a restart, or after a new sign-in. */
export const SEEN_VAIN_WAITS = '@seenVainWaits';

export type KeptUnder = `${typeof SENT}${string}`;

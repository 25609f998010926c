/** Where the top-ups are kept that aren't known to be paid. A sign-out empties that storage. */
export const SENT_TOP_UPS = '@sentTopUps';

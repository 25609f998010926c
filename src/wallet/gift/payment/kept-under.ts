/** Where the gifts are kept that aren't known to be paid. A sign-out empties that storage. */
export const SENT_GIFTS = '@sentGifts';

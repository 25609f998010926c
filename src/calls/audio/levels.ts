/** As loud as this counts as loudest; engines go up to 255. */
export const FULL_LEVEL = 200;

/** Long enough that a voice swells and fades, though it is measured many times a second. */
export const FOLLOWS_IN = { duration: 220 };

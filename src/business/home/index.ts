/*
 * What the home shows of companies and organizations. These parts hold their places and draw nothing yet. The home
 * loads this file before its first picture, so a part that is more than a few lines gets a file of its own and is given
 * here with `lazy`.
 */

/** Codes that an employee may pass on to the family. */
export const FamilyCodes = () => null;

export const OrganizationBanner = () => null;

/** The offer for companies among the sessions. */
export const NewHalvioBusinessBannerHOC = () => null;

/** The same offer on the home as one long page. Guests see it too. */
export const HalvioBusinessBanner = () => null;

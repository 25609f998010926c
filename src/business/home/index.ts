import { lazy } from '@/foundation/lazy';

/*
 * What the home shows of companies and organizations. The home loads this file before its first
 * picture, so each part has a file of its own and is given here with `lazy`.
 */

/** Codes that an employee may pass on to the family. */
export const FamilyCodes = lazy(() => import('../family/FamilyCodes'));

export const OrganizationBanner = lazy(() => import('../organizations/OrganizationBanner'));

/** The offer for companies among the sessions. */
export const NewHalvioBusinessBannerHOC = lazy(() => import('../business-portal/NewHalvioBusinessBanner'));

/** The same offer on the home as one long page. Guests see it too. */
export const HalvioBusinessBanner = lazy(() => import('../business-portal/HalvioBusinessBanner'));

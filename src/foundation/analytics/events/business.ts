/*
 * Builds the messages for companies, organizations and referrals. The functions take no arguments,
 * so a caller has no way to pass a name or a code along.
 */
import { type EventTable } from '../report';

/** Which company or organization somebody belongs to is never reported. */
export const companyEvents = {
  memberVerified: () => [['engagement', 'B2B client verified']],
} satisfies EventTable;

export const organizationEvents = {
  bannerPressed: () => [
    ['engagement', 'Organization Banner Clicked'],
    ['recording', 'Organization Banner Clicked'],
  ],
} satisfies EventTable;

export const referralEvents = {
  // Tells that a code was shared, not which one.
  codeShared: () => [
    ['recording', 'Promo Code shared'],
    ['app', 'promoCodeShared'],
    ['engagement', 'Promo Code shared'],
    ['attribution', 'Promo_Code_shared'],
  ],
  codeCopied: () => [
    ['recording', 'Promo Code copied'],
    ['app', 'promoCodeCopied'],
    ['engagement', 'Promo Code copied'],
    ['attribution', 'Promo_Code_copied'],
  ],
  linkShared: () => [['product', 'Application Shared Referral']],
} satisfies EventTable;

export const companyOfferEvents = {
  // The home screen's booking options use this event name too; the type sets this banner apart.
  bannerPressed: () => [['product', 'Book Service Clicked', { type: 'Halvio business' }]],
} satisfies EventTable;

import { strings } from '@/foundation/strings';
import { getDaysLabel, getHoursLabel, getMinutesLabel, portionOf, timeParts } from '@/foundation/text';
import { type CashbackOffer } from '@/server/wallet';

/** What a top-up earns. Undefined if no offer applies to it. */
export function cashbackOf(amount: number, offer: CashbackOffer | undefined): number | undefined {
  if (!offer?.amount || amount < offer.minEligibilityAmount) return undefined;
  const earned =
    offer.type === 'PERCENTAGE' ? portionOf(amount, offer.amount) : portionOf(offer.amount, 1, 1);
  return Math.min(offer.maxEarningThreshold ?? Infinity, earned);
}

/** The words for what a top-up earns: a share of it, or an amount. Above its limit an offer no longer gives its share. */
export function offered(amount: number, offer: CashbackOffer) {
  const cashback = cashbackOf(amount, offer);
  const isShare = offer.type === 'PERCENTAGE' && cashback !== offer.maxEarningThreshold;
  return isShare ? `${offer.amount}%` : `${cashback} ${strings.ryal}`;
}

/** How long something lasts, in days, hours and minutes. "" for less than a minute. */
export function getDurationLabel(seconds: number, isArabic: boolean) {
  const [hours, minutes] = timeParts(seconds);
  const parts = [
    getDaysLabel(Math.floor(hours / 24), isArabic),
    getHoursLabel(hours % 24, isArabic),
    getMinutesLabel(minutes, isArabic),
  ];
  return parts.filter(Boolean).join(isArabic ? ' و' : '& ');
}

import { strings } from '@/foundation/strings';
import { portionOf, countLabel, getDaysLabel, getHoursLabel } from '@/foundation/text';
import { type CashbackOffer } from '@/server/wallet';

/** What a top-up earns; nothing where no offer holds for it. */
export function cashbackOf(amount: number, offer: CashbackOffer | undefined): number | undefined {
  if (!offer?.amount || amount < offer.minEligibilityAmount) return undefined;
  const earned =
    offer.type === 'PERCENTAGE' ? portionOf(amount, offer.amount) : portionOf(offer.amount, 1, 1);
  return Math.min(offer.maxEarningThreshold ?? Infinity, earned);
}

/** How the offer is told: a share of the top-up, or a sum. */
export const offered = ({ type, amount }: CashbackOffer) =>
  type === 'PERCENTAGE' ? `${amount}%` : `${amount} ${strings.ryal}`;

function getMinutesLabel(count: number, isArabic: boolean) {
  if (!(count > 0)) return '';
  if (!isArabic) return `${count} minute${count === 1 ? '' : 's'}`;
  return countLabel(count, { one: 'دقيقة واحدة', two: 'دقيقتان', few: 'دقائق', many: 'دقيقة' });
}

/** How long something lasts, in days, hours and minutes. "" for less than a minute. */
export function getDurationLabel(seconds: number, isArabic: boolean) {
  const minutes = Math.floor(Math.round(seconds) / 60);
  const parts = [
    getDaysLabel(Math.floor(minutes / 1440), isArabic),
    getHoursLabel(Math.floor(minutes / 60) % 24, isArabic),
    getMinutesLabel(minutes % 60, isArabic),
  ];
  return parts.filter(Boolean).join(isArabic ? ' و' : '& ');
}

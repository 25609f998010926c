import { strings } from '@/foundation/strings';
import { portionOf } from '@/foundation/text';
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

import { useIsAhead } from '@/shared/use-is-ahead';

type PlanOffer = { isOfferExpired?: boolean; offerEndsAt?: number };

/** Whether a plan's additional discount is gone. It can end while the patient still chooses a time, or pays. */
export function useIsOfferExpired({ isOfferExpired = false, offerEndsAt }: PlanOffer) {
  const isAhead = useIsAhead(offerEndsAt);
  return isOfferExpired || (offerEndsAt !== undefined && !isAhead);
}

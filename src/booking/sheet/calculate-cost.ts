import { portionOf } from '@/foundation/text';
import { type SessionDuration, type SessionPackage } from '@/server/consultants';
import { sessionPrice } from '@/shared/price/session-price';

export type SheetPrice = {
  /** For 60 minutes. */
  cost: number | string | undefined;
  selectedPackage: SessionPackage | undefined;
  duration: SessionDuration | undefined;
  isFromTreatmeentPlan?: boolean;
  isOfferExpired?: boolean;
  isHalvioPlusSubscribed?: boolean;
  /** The member's percentage. */
  halvioPlusSubscriptionPresentage?: number;
  organizationId?: string;
  canOffer50PercentDiscount?: boolean;
};

/**
 * The price that the booking sheet shows before checkout, or an empty text while something is still to be chosen.
 * Checkout has a rule of its own (`@/checkout/cost`): it rounds elsewhere and adds the tax.
 */
export function calculateCost(choice: SheetPrice): number | '' {
  const { cost, selectedPackage, duration, isHalvioPlusSubscribed, canOffer50PercentDiscount } = choice;
  if ((!cost && cost !== 0) || !selectedPackage || !duration) return '';
  const { numberOfAppointments, discount = 0, additionalDiscount = 0 } = selectedPackage;
  const isMember = Boolean(isHalvioPlusSubscribed) && !canOffer50PercentDiscount;

  let price = sessionPrice(cost, duration.duration);
  if (numberOfAppointments > 1) {
    const isPlanOffer = choice.isFromTreatmeentPlan && !choice.isOfferExpired;
    const percent = isPlanOffer ? discount + additionalDiscount : discount;
    // A member gets the larger of two discounts, below, and not both.
    price = portionOf(price * numberOfAppointments, isMember ? 100 : 100 - percent);
  }
  if (!isMember || choice.organizationId) return price;
  return portionOf(price, 100 - Math.max(choice.halvioPlusSubscriptionPresentage ?? 0, discount));
}

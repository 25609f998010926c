import { portionOf } from '@/foundation/text';
import { type SessionDuration, type SessionPackage } from '@/server/consultants';
import { sessionPrice } from '@/shared/price/session-price';

export type BookedSession = {
  /** For 60 minutes; 0 for a session that the membership pays for. */
  costValue: number | string | undefined;
  selectedPackage: SessionPackage | undefined;
  duration: SessionDuration | undefined;
  consultantTreatmentPlan?: string;
  isOfferExpired?: boolean;
};

/** What scheduled sessions cost before discounts and tax. Nothing while price, length or package are unknown. */
export function sessionCost({ costValue, selectedPackage, duration }: BookedSession): number | undefined {
  if ((!costValue && costValue !== 0) || !selectedPackage || !duration) return undefined;
  return portionOf(sessionPrice(costValue, duration.duration), selectedPackage.numberOfAppointments, 1);
}

/** What their package takes off. One session isn't rounded before it is multiplied, unlike in the cost. */
export function calculatePackageDiscount(session: BookedSession): number {
  const { costValue, selectedPackage, duration, consultantTreatmentPlan, isOfferExpired } = session;
  if (!costValue || !selectedPackage || !duration) return 0;
  const { numberOfAppointments, discount = 0, additionalDiscount = 0 } = selectedPackage;
  if (numberOfAppointments <= 1) return 0;
  const isPlanOffer = Boolean(consultantTreatmentPlan) && !isOfferExpired;
  const percent = isPlanOffer ? discount + additionalDiscount : discount;
  return portionOf(costValue, duration.duration * numberOfAppointments * percent, 6000);
}

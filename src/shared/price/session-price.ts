import { portionOf } from '@/foundation/text';
import { type SessionDuration, type SessionPackage } from '@/server/consultants';
import { sessionPrice } from '@/server/consultants/hourly-price';

/**
 * What sessions cost before tax. Everything is worked out in decimals and rounded half up to the halala, but not equally
 * often on the way:
 *
 * - cards, profiles and instant sessions round once, at the end (`sessionPrice`);
 * - the booking sheet and offers of a plan round after each step: session, package, member (`calculateCost`);
 * - checkout rounds the session, and takes off a package's part of the unrounded price (`sessionCost`,
 *   `calculatePackageDiscount`), as the server does.
 *
 * So a package can cost one halala more in the sheet than at checkout. `prices.test.ts` has the cases.
 */
export { sessionPrice };

/** The discount in percent for coming to an instant session from a test. Members get theirs instead. */
export const INSTANT_OFFER = 15;

/** A treatment plan adds to the discount of a package while its offer is valid. */
const percentOf = ({ discount = 0, additionalDiscount = 0 }: SessionPackage, isPlanOffer: boolean) =>
  isPlanOffer ? discount + additionalDiscount : discount;

type SheetPrice = {
  /** The price of 60 minutes. */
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

/** The price in the booking sheet and in offers. An empty text until everything is chosen. */
export function calculateCost(choice: SheetPrice): number | '' {
  const { cost, selectedPackage, duration, isHalvioPlusSubscribed, canOffer50PercentDiscount } = choice;
  if ((!cost && cost !== 0) || !selectedPackage || !duration) return '';
  const { numberOfAppointments, discount = 0 } = selectedPackage;
  const isMember = Boolean(isHalvioPlusSubscribed) && !canOffer50PercentDiscount;

  let price = sessionPrice(cost, duration.duration);
  if (numberOfAppointments > 1) {
    const percent = percentOf(
      selectedPackage,
      Boolean(choice.isFromTreatmeentPlan && !choice.isOfferExpired),
    );
    // A member gets the larger of the two discounts, below, and not both.
    price = portionOf(price * numberOfAppointments, isMember ? 100 : 100 - percent);
  }
  if (!isMember || choice.organizationId) return price;
  return portionOf(price, 100 - Math.max(choice.halvioPlusSubscriptionPresentage ?? 0, discount));
}

type BookedSession = {
  /** The price of 60 minutes; 0 for a session that the membership pays for. */
  costValue: number | string | undefined;
  selectedPackage: SessionPackage | undefined;
  duration: SessionDuration | undefined;
  consultantTreatmentPlan?: string;
  isOfferExpired?: boolean;
};

/** The price of a package's sessions before discounts. Undefined while something of it is unknown. */
export function sessionCost({ costValue, selectedPackage, duration }: BookedSession): number | undefined {
  if ((!costValue && costValue !== 0) || !selectedPackage || !duration) return undefined;
  return portionOf(sessionPrice(costValue, duration.duration), selectedPackage.numberOfAppointments, 1);
}

/** The discount of the package at checkout. */
export function calculatePackageDiscount(session: BookedSession): number {
  const { costValue, selectedPackage, duration, consultantTreatmentPlan, isOfferExpired } = session;
  if (!costValue || !selectedPackage || !duration || selectedPackage.numberOfAppointments <= 1) return 0;
  const percent = percentOf(selectedPackage, Boolean(consultantTreatmentPlan) && !isOfferExpired);
  return portionOf(costValue, duration.duration * selectedPackage.numberOfAppointments * percent, 6000);
}

type Coverage = {
  /** The share that the patient pays, in percent. */
  patientShare: number;
  maxAmountPaidByPatient: number;
};

/** What an insured patient pays: a share of the price, up to a limit. */
export const insuredShare = (price: number, { patientShare, maxAmountPaidByPatient }: Coverage) =>
  Math.min(portionOf(price, patientShare), maxAmountPaidByPatient);

/** The patient's share of an insured session without its tax, which checkout adds again. */
export const shareWithoutTax = (patientShare: number, taxPercent: number) =>
  portionOf(patientShare, 100, 100 + taxPercent);

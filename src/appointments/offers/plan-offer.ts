import { type ConsultantTreatmentPlan } from '@/server/appointments';
import { type SessionPackage } from '@/server/consultants';
import { calculateCost, sessionCost } from '@/shared/price/session-price';

/** Stands in place of a plan's id where a consultant offers more sessions. */
export const ADDITIONAL = 'additional-appointments';

export type OfferedPackage = SessionPackage & {
  /** Chosen from the start. */
  selected?: boolean;
};

/** A plan as the chat and home know it: only what is shown needs to be there. */
export type OfferedPlan = Pick<ConsultantTreatmentPlan, '_id' | 'appointmentsDuration'> & {
  consultant: { _id: string; cost: number | string; profile_image?: string; profile_image_hash?: string };
  endDate?: string | number;
} & Partial<
    Pick<
      ConsultantTreatmentPlan,
      'appointmentsCount' | 'additionalDetails' | 'treatmentDetails' | 'treatmentPlanGoal' | 'programId'
    >
  >;

export type Offer = { consultantTreatmentPlan: OfferedPlan };

export function firstChoice(packages: OfferedPackage[], appointmentsCount: number | undefined) {
  if (packages.length === 1 || appointmentsCount === 1) return packages[0]?.id;
  return packages.find(({ selected }) => selected)?.id;
}

export type Buyer = {
  isHalvioPlusSubscribed: boolean;
  /** The member's percentage. */
  amount: number;
  /** The consultant gives sessions at half price, and members get no further discount on that. */
  canOffer50PercentDiscount: boolean;
};

/** What a package costs. The booking sheet, which comes next, shows the same price. */
export function offerPrice(
  offered: OfferedPackage,
  { consultant, appointmentsDuration }: OfferedPlan,
  buyer: Buyer,
  isOfferExpired: boolean,
) {
  const session = {
    selectedPackage: offered,
    duration: { _id: '', id: '', duration: appointmentsDuration },
  };
  const price = Number(
    calculateCost({
      ...buyer,
      ...session,
      cost: consultant.cost,
      isFromTreatmeentPlan: true,
      isOfferExpired,
      halvioPlusSubscriptionPresentage: buyer.amount,
    }),
  );
  const full = sessionCost({ ...session, costValue: consultant.cost }) ?? price;
  // Both are rounded to the halala, which must not show in the percentage.
  const discount = full > price ? Math.round((1000 * (full - price)) / full) / 10 : 0;
  const isMemberPrice = buyer.isHalvioPlusSubscribed && !buyer.canOffer50PercentDiscount;
  return { price, full, discount, endsWithOffer: discount > 0 && !isOfferExpired && !isMemberPrice };
}

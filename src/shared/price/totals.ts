import { portionOf, sumOf } from '@/foundation/text';
import { type Balances } from '@/server/checkout';
import { freeWithPlus, type HalvioPlusUsage } from '@/server/membership';
import {
  type Bought,
  type LaboratoryPurchase,
  type PaymentScreenParams,
  recognise,
  type SessionPurchase,
} from '@/shared/purchase';
import { calculatePackageDiscount, INSTANT_OFFER, sessionCost, sessionPrice } from './session-price';

/** Percent. */
const VAT = 15;

/** Citizens with a verified identity pay no tax, except on these. */
const ALWAYS_TAXED = ['halvioPlus', 'course', 'event', 'supportGroup'];

/** What a price depends on besides the purchase. The parts are independent, in whatever order they change. */
export type PriceParts = {
  /** The member's discount in percent; 0 without a membership. */
  memberPercent: number;
  isTaxExempt: boolean;
  isInsuranceUsed: boolean;
  /** The amount that the promo code takes off. */
  codeValue: number;
  /** What the patient has earned by invitations and wants to use now, or 0. */
  referralBalance: number;
  isWalletUsed: boolean;
  /** The part of the wallet that was given as cashback: no tax is due on it. */
  cashbackBalance: number;
};

export type Totals = {
  /** Missing if the price isn't known, which doesn't make the purchase free. */
  cost: number | undefined;
  discount: number;
  vat: number;
  total: number;
  /** The part of the referral balance that is really used. */
  redeemed: number;
  isHalvioPlusDiscount: boolean;
};

/** A price as the routes bring it: a number, or a text such as "100.00". */
function known(price: number | string | undefined) {
  const amount = portionOf(price ?? '', 1, 1);
  return Number.isNaN(amount) ? undefined : amount;
}

function laboratoryCost({ package: bundle, tests = [] }: LaboratoryPurchase['ziriduData']) {
  if (bundle?.price) return known(bundle.price);
  return tests.length ? known(sumOf(...tests.map(({ originalCost }) => originalCost))) : undefined;
}

/** Whether the insurer pays a part, even if the patient's share isn't known yet. */
function isShared(bought: Bought, isInsuranceUsed: boolean) {
  if (bought.kind !== 'scheduled' || !isInsuranceUsed) return false;
  const { coveredByInsurance, insuranceCost } = bought.insuranceData ?? {};
  return Boolean(coveredByInsurance) || typeof insuranceCost === 'number';
}

/** The price before any discount. */
function calculateCost(bought: Bought, isInsuranceUsed: boolean): number | undefined {
  if (bought.kind === 'laboratory') return laboratoryCost(bought.ziriduData);
  if (bought.kind === 'program') return known(bought.program.price);
  if (bought.kind !== 'scheduled') return known(bought.price);
  // An appointment that moves to another consultant is paid already.
  if (bought.transferredAppointment) return 0;
  if (isShared(bought, isInsuranceUsed)) return known(bought.insuranceData?.insuranceCost);
  return known(sessionCost({ ...bought, costValue: bought.consultant.costValue }));
}

/** The amount that a discount takes off. The rest is exactly the price that earlier screens have shown. */
const percentOff = (cost: number, percent: number) => sumOf(cost, -portionOf(cost, 100 - percent));

/** If no free session is left, it costs its price: the membership may have been used on another device. */
export function asPaidFor(bought: Bought, usage: HalvioPlusUsage | null | undefined): Bought {
  if (bought.kind !== 'scheduled' || usage === undefined) return bought;
  const { costWithoutPlus } = bought.consultant;
  if (costWithoutPlus === undefined || freeWithPlus(usage).sessions) return bought;
  return { ...bought, consultant: { ...bought.consultant, costValue: costWithoutPlus } };
}

/** The balances that change the total. */
export function usedBalances(known: Balances, totalWith: (balances: Balances) => number) {
  const total = totalWith(known);
  const none = { usage: null, referral: 0, cashback: 0 };
  const names = ['usage', 'referral', 'cashback'] as const;
  return names.filter((name) => totalWith({ ...known, [name]: none[name] }) !== total);
}

type Offer = { byOffer: number; isHalvioPlusDiscount?: boolean };

function sessionOffer(cost: number, session: SessionPurchase, memberPercent: number): Offer {
  const { consultant, duration, selectedPackage, organizationId } = session;
  const { costValue = 0, employeeCostValue, canOffer50PercentDiscount } = consultant;
  if (organizationId) {
    // For one session, however many are bought. Without an employee price, employees pay the usual one.
    const anHour = sumOf(costValue, -(known(employeeCostValue) ?? Number(costValue)));
    return { byOffer: Math.max(0, sessionPrice(anHour, duration.duration)) };
  }
  if (!memberPercent || canOffer50PercentDiscount) {
    return { byOffer: calculatePackageDiscount({ ...session, costValue }) };
  }
  // A member gets the larger of the two discounts, never both.
  const packagePercent = selectedPackage.discount ?? 0;
  return {
    byOffer: percentOff(cost, Math.max(memberPercent, packagePercent)),
    isHalvioPlusDiscount: memberPercent > packagePercent,
  };
}

/** What packages, employers, the membership and the offer for instant sessions take off. */
function offerOf(cost: number, bought: Bought, { memberPercent, isInsuranceUsed }: PriceParts): Offer {
  if (!cost || isShared(bought, isInsuranceUsed)) return { byOffer: 0 };
  if (bought.kind === 'scheduled') return sessionOffer(cost, bought, memberPercent);
  if (bought.kind !== 'instant' && bought.kind !== 'program') return { byOffer: 0 };
  if (memberPercent) return { byOffer: percentOff(cost, memberPercent), isHalvioPlusDiscount: true };
  const isOffered = bought.kind === 'instant' && bought.instantTestsDiscount;
  return { byOffer: isOffered ? percentOff(cost, INSTANT_OFFER) : 0 };
}

/** All sums of the payment screen. They are computed again from their parts at every change. */
export function totalsOf(bought: Bought, parts: PriceParts): Totals {
  const cost = calculateCost(bought, parts.isInsuranceUsed);
  if (cost === undefined) {
    return { cost, discount: 0, vat: 0, total: 0, redeemed: 0, isHalvioPlusDiscount: false };
  }
  const { byOffer, isHalvioPlusDiscount = false } = offerOf(cost, bought, parts);
  const before = Math.min(cost, sumOf(byOffer, parts.codeValue));
  const redeemed = Math.min(parts.referralBalance, sumOf(cost, -before));
  const discount = sumOf(before, redeemed);

  const isTaxed = !parts.isTaxExempt || ALWAYS_TAXED.includes(bought.kind);
  const untaxed = parts.isWalletUsed ? parts.cashbackBalance : 0;
  const vat = isTaxed ? portionOf(Math.max(0, sumOf(cost, -discount, -untaxed)), VAT) : 0;
  return { cost, discount, vat, total: sumOf(cost, -discount, vat), redeemed, isHalvioPlusDiscount };
}

/**
 * The price that checkout shows when it opens, before codes and balances. For screens that name it earlier.
 * Undefined if it isn't known.
 */
export function firstTotal(
  purchase: PaymentScreenParams,
  patient: Pick<PriceParts, 'memberPercent' | 'isTaxExempt'>,
): number | undefined {
  const { cost, total } = totalsOf(recognise(purchase), {
    ...patient,
    isInsuranceUsed: true,
    codeValue: 0,
    referralBalance: 0,
    isWalletUsed: false,
    cashbackBalance: 0,
  });
  return cost === undefined ? undefined : total;
}

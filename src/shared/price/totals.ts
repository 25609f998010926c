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

/** Citizens whose identity is verified pay no tax, but on these everybody does. */
const ALWAYS_TAXED = ['halvioPlus', 'course', 'event', 'supportGroup'];

/** What a price depends on beside the purchase. Each part stands for itself, so no order of presses changes a sum. */
export type PriceParts = {
  /** The member's discount in percent; 0 without a membership. */
  memberPercent: number;
  isTaxExempt: boolean;
  isInsuranceUsed: boolean;
  /** What the promo code takes off. */
  codeValue: number;
  /** What the patient has earned by invitations and wants to use; 0 when not. */
  referralBalance: number;
  isWalletUsed: boolean;
  /** The part of the wallet that was given as cashback: no tax is due on it. */
  cashbackBalance: number;
};

export type Totals = {
  /** Absent when the price isn't known: that is no free purchase. */
  cost: number | undefined;
  discount: number;
  vat: number;
  total: number;
  /** What is really taken of the referral balance. */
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

/** The insurer pays a part, whether or not the patient's share is known yet. */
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
  // What moves to another consultant was paid with the former one.
  if (bought.transferredAppointment) return 0;
  if (isShared(bought, isInsuranceUsed)) return known(bought.insuranceData?.insuranceCost);
  return known(sessionCost({ ...bought, costValue: bought.consultant.costValue }));
}

/** Off by percent, so that what is left is the price that the screens before have shown. */
const percentOff = (cost: number, percent: number) => sumOf(cost, -portionOf(cost, 100 - percent));

/** What the membership was to pay for costs its price once no free session is left: it may have been used elsewhere. */
export function asPaidFor(bought: Bought, usage: HalvioPlusUsage | null | undefined): Bought {
  if (bought.kind !== 'scheduled' || usage === undefined) return bought;
  const { costWithoutPlus } = bought.consultant;
  if (costWithoutPlus === undefined || freeWithPlus(usage).sessions) return bought;
  return { ...bought, consultant: { ...bought.consultant, costValue: costWithoutPlus } };
}

/** Those without which the total would be another one. */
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
    // For one session, however many are bought. Without a price for employees they pay that of everybody.
    const anHour = sumOf(costValue, -(known(employeeCostValue) ?? Number(costValue)));
    return { byOffer: Math.max(0, sessionPrice(anHour, duration.duration)) };
  }
  if (!memberPercent || canOffer50PercentDiscount) {
    return { byOffer: calculatePackageDiscount({ ...session, costValue }) };
  }
  // A member gets the larger of two discounts, never both.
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

/** Everything that the payment screen says about money, worked out anew from its parts at every change. */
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
 * What checkout asks for when it opens, before codes and balances: for screens that name a price ahead of it. Nothing while
 * the price isn't known.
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

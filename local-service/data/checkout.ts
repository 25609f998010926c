import { defineData, text, type Data } from '../records';
import type { Consultant } from './consultants';
import insuranceData, { MOST_PAID_BY_PATIENT } from './insurance';
import membershipData from './membership';
import { portion, rounded, totalOf, VAT } from './prices';
import type { Patient } from './server';
import walletData, { REFERRAL } from './wallet';

type PromoCode = { code: string; percent?: number; amount?: number; onlyFirst?: true };

const checkoutData = defineData(() => ({
  promoCodes: [
    { code: 'WELCOME20', percent: 20, onlyFirst: true },
    { code: 'CALM50', percent: 50 },
    { code: 'GIFT30', amount: 30 },
  ] as PromoCode[],
}));
export default checkoutData;

export const NO_SUCH_CODE = text('هذا الرمز غير صالح', 'This code is not valid');

export const codeOf = (data: Data, patient: Patient, given: unknown) =>
  data(checkoutData).promoCodes.find(
    ({ code, onlyFirst }) =>
      code === String(given).trim().toUpperCase() && !(onlyFirst && patient.firstPaidAppointment),
  );

/** The amount that a code takes off. */
export const worthOf = ({ percent, amount }: PromoCode, cost: number) =>
  percent ? portion(cost, percent, 100) : Math.min(cost, amount ?? 0);

const liveUsage = (data: Data, patient: Patient) => {
  const usage = data(membershipData).usages.get(patient.id);
  return usage?.expired ? undefined : usage;
};

/** The free session that a member would use with this consultant. */
export function freeSession(data: Data, patient: Patient, consultant: Consultant) {
  const usage = liveUsage(data, patient);
  const isLeft = usage && usage.subscriptionId.plan.sessions > usage.freeAppointmentsCount;
  return consultant.isHalvioPlus && isLeft ? usage : undefined;
}

/** A member's discount. */
export const memberPercent = (data: Data, patient: Patient) => liveUsage(data, patient)?.amount ?? 0;

/** A discount in percent. Like on every screen before checkout, the remaining price is what gets rounded. */
export const percentOff = (cost: number, percent: number) => ({
  cost,
  discount: rounded(cost - portion(cost, 100 - percent, 100)),
});

type Wanted = {
  consultant: Consultant;
  minutes: number;
  count: number;
  /** The package's, in percent. */
  discount: number;
  /** The additional discount of a treatment plan's offer, in percent. Not for members. */
  additional?: number;
  organizationId?: unknown;
  coveredByInsurance?: unknown;
};

/** The price of sessions before codes and tax. */
export function sessionCost(data: Data, patient: Patient, wanted: Wanted) {
  const { consultant, minutes, count, discount, additional = 0, organizationId, coveredByInsurance } = wanted;
  const { cost: hourly, employeeCost = hourly, canOffer50PercentDiscount } = consultant;
  if (coveredByInsurance) {
    const policy = data(insuranceData).policies.find((one) => one.patient === patient.id);
    const share = policy?.insurancePlan.patientShare ?? 100;
    return { cost: Math.min(MOST_PAID_BY_PATIENT, portion(hourly, 15 * share, 6000)), discount: 0 };
  }
  const cost = rounded(portion(hourly, minutes, 60) * count);
  if (organizationId) {
    return { cost, discount: portion(hourly - employeeCost, minutes, 60) };
  }
  const amount = canOffer50PercentDiscount ? 0 : memberPercent(data, patient);
  if (amount) return percentOff(cost, Math.max(discount, amount));
  return { cost, discount: portion(hourly, minutes * count * (discount + additional), 6000) };
}

/** Applies the patient's choices at checkout: a code, cashback from invitations, the wallet's cashback. */
export function dueOf(
  data: Data,
  patient: Patient,
  body: Record<string, unknown>,
  { cost, discount = 0 }: { cost: number; discount?: number },
  isTaxed: boolean,
) {
  const code = body.promocode ? codeOf(data, patient, body.promocode) : undefined;
  const byCode = code ? worthOf(code, cost) : 0;
  const { referralUsed, transactions } = data(walletData);
  const earned = body.redeemPromoCodeCashback ? REFERRAL - (referralUsed.get(patient.id) ?? 0) : 0;
  const redeemed = Math.max(0, Math.min(earned, rounded(cost - discount - byCode)));
  const cashback = transactions.filter((one) => one.patient === patient.id && one.reason === 'CASHBACK');
  const untaxed = cashback.reduce((sum, { remaining }) => sum + remaining, 0);
  const { total } = totalOf({
    cost,
    discount,
    less: rounded(byCode + redeemed),
    untaxed: body.paymentMethod === 'halvioWallet' ? untaxed : 0,
    vat: isTaxed ? VAT : 0,
  });
  return { total, redeemed };
}

import { asNumber, asRecord, asText, type Fields } from '@/server/app-types';
import { http, path } from '@/server/client';
import {
  getHalvioPlusSubscriptionApi,
  halvioPlusSubscriptionKey,
  type HalvioPlusUsage,
} from '@/server/membership';
import { postPayment } from '@/server/payments/post-payment';
import { queryClient } from '@/server/query';
import {
  getCashBack,
  getRedeemableCashback,
  getWallet,
  redeemableCashbackKey,
  walletKey,
} from '@/server/wallet';

const APPOINTMENTS = 'api/appointments-v3';

/** How a purchase is paid; every request below carries these. */
export type PaymentFields = {
  /** "halvioWallet" when the wallet pays all or a part. */
  paymentMethod: string;
  /** The method that pays the rest when the wallet pays a part. */
  completePayment?: string;
  tabby?: string;
  tamara?: string;
  /** Only for the server. */
  applePaymentToken?: Fields;
};

type Slot = {
  /** The session's start, as the server's day and a minute of that day. */
  date: string;
  slot: number;
  complementaryDate?: string | null;
};

type Redeeming = { redeemPromoCodeCashback?: true };

type ScheduledBookingRequest = PaymentFields &
  Slot &
  Redeeming & {
    type: 'scheduled';
    duration: number;
    durationId: string;
    consultantId: string;
    category?: string;
    promocode: string;
    /** The family member whom it is for; empty for the patient. */
    familyMember: string;
    packageId?: string;
    mainClinic?: string | string[];
    subClinic?: string | string[];
    tag?: string;
    /** The session that moves to this consultant. */
    appointmentId?: string;
    consultantRecommendation?: true;
    consultantTreatmentPlan?: string;
    organizationId?: string;
    goldenWarranty?: true;
    coveredByInsurance?: true;
    cchi?: string;
    adult?: boolean;
  };

type Session = {
  /** An appointment that a consultant holds for the patient. */
  heldAppointmentId?: string;
};

export function bookScheduledAppointment(body: ScheduledBookingRequest, { heldAppointmentId }: Session = {}) {
  if (heldAppointmentId)
    return postPayment(APPOINTMENTS + path`/delegations/${heldAppointmentId}/accept`, body);
  return postPayment(body.appointmentId ? `${APPOINTMENTS}/transfer` : APPOINTMENTS, body);
}

type ProgramBookingRequest = PaymentFields &
  Slot &
  Redeeming & {
    type: 'scheduled';
    isV3: true;
    programId: string;
    consultantId: string;
    category?: string;
    duration: number;
    durationId: string;
    familyMember: string;
    tag?: string;
    consultantTreatmentPlan?: string;
  };

export const bookProgramAppointment = (body: ProgramBookingRequest) => postPayment(APPOINTMENTS, body);

/** A session that costs the patient nothing: the first one is free, or a company pays for it. */
export type DirectBookingRequest = Slot & {
  type: 'scheduled';
  paymentMethod: 'halvioWallet';
  consultantId: string;
  duration: number;
  durationId: string;
} & ({ companyId: string } | { isFreeScheduled: true });

/** The reply's `appointment` is the id of the new one. */
export const bookDirectAppointment = (body: DirectBookingRequest) => postPayment(APPOINTMENTS, body);

type InstantBookingRequest = PaymentFields &
  Redeeming & {
    type: 'instant';
    isNewInstant: true;
    promocode: string;
    duration: number;
    durationId?: string;
    consultantGender: string;
    familyMember: string;
    acceptedMethods?: string[];
    feelings?: string[];
    instantType?: string;
    genderExperiment?: string;
    tag?: string;
    instantAppointmentText?: string;
    instantTestsDiscount?: boolean;
  };

export const bookInstantAppointment = (body: InstantBookingRequest) => postPayment(APPOINTMENTS, body);

type InsuranceInstantRequest = PaymentFields & {
  type: 'instant';
  isNewInstant: true;
  category: 'Psychological';
  coveredByInsurance: true;
  insuranceMedicalService: string;
  /** The complaint, for the insurer. */
  insuranceData: Fields;
  cchi: string;
};

export const bookInsuranceInstant = (body: InsuranceInstantRequest) => postPayment(APPOINTMENTS, body);

type InsuranceFollowUpPaymentRequest = PaymentFields &
  Omit<Slot, 'complementaryDate'> & { durationId: string; appointmentId: string };

export const bookInsuranceAppointment = (body: InsuranceFollowUpPaymentRequest) =>
  postPayment(`${APPOINTMENTS}/insurance/follow-up/pay`, body);

type ZiriduOrderRequest = PaymentFields & {
  name: string;
  mobile: string;
  nationalId: string;
  nationalIdVerified?: boolean;
  branch: string;
  appointments?: unknown[];
  tests?: string[];
  package?: string;
  /** An order that was prepared for the patient. */
  order?: string;
};

export const bookZiriduTest = (body: ZiriduOrderRequest) =>
  postPayment(body.order ? 'api/ziridu/orders/accept-delegation' : 'api/ziridu/orders', body);

type EventSubscriptionRequest = PaymentFields &
  Redeeming & { eventId: string; promocode?: string; familyMember?: string };

export const subscribeToEvent = (body: EventSubscriptionRequest) =>
  postPayment('api/events/subscribe', body, 'v5');

type CoursePaymentRequest = PaymentFields & Redeeming & { courseId: string };

export const payForCourse = (body: CoursePaymentRequest) => postPayment('api/courses/pay', body, 'v3');

type PlusSubscriptionRequest = PaymentFields & Redeeming & { planId: string };

export const subscribeToHalvioPlus = (body: PlusSubscriptionRequest) =>
  postPayment('api/halvio-plus', body, 'v4');

/** The price with a promo code. `discount` is the amount that a fixed code takes off. */
export type CostQuote = { type: string; original: number; total: number; discount: number };

/** Gives nothing for a code that the server refuses. */
function readQuote(body: unknown): CostQuote | undefined {
  const { err, cost } = asRecord(body);
  if (err || !cost) return undefined;
  const { type, original, total, discount } = asRecord(cost);
  return {
    type: asText(type),
    original: asNumber(original),
    total: asNumber(total),
    discount: asNumber(discount),
  };
}

/** What a promo code is for, beside the code itself. */
export type QuoteQuery = {
  promocode: string;
  eventId?: string;
  duration?: number;
  consultantId?: string;
  consultantType?: string;
  instantAppointmentTag?: string;
};

export const getCostQuote = async (params: QuoteQuery) =>
  readQuote(
    (await http.get<unknown>('api/appointments/cost', { params, headers: { apiversion: 'v3' } })).data,
  );

/** The first appointment that the patient has ever paid for; empty before. */
export const getFirstPaidAppointment = async () =>
  asText(asRecord((await http.get<unknown>('api/first-paid-appointment')).data).firstPaidAppointment);

/** What lowers or pays prices until it is used up, perhaps on another device. What isn't known is missing. */
export type Balances = {
  usage?: HalvioPlusUsage | null;
  /** What the patient has earned by invitations. */
  referral?: number;
  /** The part of the wallet that was given as cashback. */
  cashback?: number;
  /** All that the wallet holds. */
  wallet?: number;
};

type Read = { [Name in keyof Balances]-?: (patientId: string) => Promise<Balances[Name]> };

/** Each read is tried once, and fails without a connection: otherwise a payment would have to wait for it. */
const read: Read = {
  async usage() {
    const usage = await getHalvioPlusSubscriptionApi();
    queryClient.setQueryData(halvioPlusSubscriptionKey(), usage);
    return usage;
  },
  async referral() {
    const redeemable = await getRedeemableCashback();
    queryClient.setQueryData(redeemableCashbackKey(), redeemable);
    return redeemable.remaining;
  },
  async cashback(patientId) {
    const cashback = await getCashBack(patientId);
    queryClient.setQueryData(walletKey(patientId, 'cashBackTotal'), cashback);
    return cashback;
  },
  async wallet(patientId) {
    const wallet = await getWallet(patientId);
    queryClient.setQueryData(walletKey(patientId, 'balanceTotal'), wallet);
    return wallet;
  },
};

/** Reads some of them again, for every screen that shows them. */
export async function readBalances(names: (keyof Balances)[], patientId: string): Promise<Balances> {
  const entries = names.map(async (name) => [name, await read[name](patientId)] as const);
  return Object.fromEntries(await Promise.all(entries)) as Balances;
}

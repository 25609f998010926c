import { asNumber, asRecord, asText, type Fields } from '@/server/app-types';

/** How a purchase is paid; every request below carries these. */
export type PaymentFields = {
  /** "halvioWallet" when the wallet pays, or a part of it. */
  paymentMethod: string;
  /** What pays the rest when the wallet pays a part. */
  completePayment?: string;
  tabby?: string;
  tamara?: string;
  /** Goes to the server alone. */
  applePaymentToken?: Fields;
};

type Slot = {
  /** The server's day, and the minute of it at which the session starts. */
  date: string;
  slot: number;
  complementaryDate?: string | null;
};

type Redeeming = { redeemPromoCodeCashback?: true };

export type ScheduledBookingRequest = PaymentFields &
  Slot &
  Redeeming & {
    type: 'scheduled';
    duration: number;
    durationId: string;
    consultantId: string;
    category?: string;
    promocode: string;
    /** Empty for the patient. */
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

export type ProgramBookingRequest = PaymentFields &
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

export type InstantBookingRequest = PaymentFields &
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

export type InsuranceInstantRequest = PaymentFields & {
  type: 'instant';
  isNewInstant: true;
  category: 'Psychological';
  coveredByInsurance: true;
  insuranceMedicalService: string;
  /** The complaint, for the insurer. */
  insuranceData: Fields;
  cchi: string;
};

export type InsuranceFollowUpPaymentRequest = PaymentFields &
  Omit<Slot, 'complementaryDate'> & { durationId: string; appointmentId: string };

export type ZiriduOrderRequest = PaymentFields & {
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

export type EventSubscriptionRequest = PaymentFields &
  Redeeming & { eventId: string; promocode: string; familyMember: string };
export type CoursePaymentRequest = PaymentFields & Redeeming & { courseId: string };
export type PlusSubscriptionRequest = PaymentFields & Redeeming & { planId: string };

/** What a promo code changes; `discount` is what a fixed one takes off. */
export type CostQuote = { type: string; original: number; total: number; discount: number };

/** Nothing for a code that the server refuses. */
export function readQuote(body: unknown): CostQuote | undefined {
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

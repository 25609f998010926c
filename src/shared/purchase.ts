import { type ScheduleSlot, slotHere } from '@/foundation/schedule';
import { type SessionDuration, type SessionPackage } from '@/server/consultants';
import { calculateDate } from '@/shared/calendar/TimeSummary';

type Led = { name?: string; profile_image?: string };

/** A free time with a readable day: "05 Jan 2025". */
export type ChosenSlot = ScheduleSlot & { dateLabel: string };

export type PlusPlanPurchase = {
  isHalvioPlus: true;
  price: number;
  halvioPlusItem: { _id: string };
};

export type CoursePurchase = {
  price: number;
  course: { _id: string; title: string; videoCounts?: number; consultants: Led[] };
};

export type InstantPurchase = {
  isInstant: true;
  /** "100.00": the session's full price, before any discount. */
  price: string | number;
  /** Minutes. */
  duration: number;
  durationId?: string;
  /** Empty if the patient has chosen either; missing if nothing was chosen. */
  gender?: string;
  consultantType?: string;
  counselingType?: string;
  sessionMethods?: string[];
  selectedSubcategories?: string[];
  detailsText?: string;
  tag?: string;
  /** The offer for instant sessions applies. */
  instantTestsDiscount?: boolean;
};

/** What the patient has chosen for an instant session is kept under this name until it is paid. */
export const INSTANT_CHOICES = 'instant session';

export type InsuredInstantPurchase = {
  isInsuranceInstant: true;
  /** The patient's share. */
  price: number;
  insuranceMedicalService: string;
  insuranceData: Record<string, unknown>;
  cchi: string;
};

export type LaboratoryPurchase = {
  isZiridu: true;
  ziriduData: {
    package?: { _id: string; name?: string; price: number };
    tests?: { _id: string; name?: string; originalCost: number }[];
    appointments?: unknown[];
    /** An order that was prepared for the patient. */
    order?: string;
    branch: { _id: string; phone?: string };
    customeDate: { name: string; phone: string; nationalId: string; nationalIdVerified?: boolean };
  };
};

export type InsuredFollowUpPurchase = {
  isInsuranceAppointment: true;
  /** The patient's share before tax. */
  price: number;
  slot: ChosenSlot;
  durationId: string;
  appointmentId: string;
  duration: number;
  consultant?: Pick<SessionPurchase['consultant'], 'id' | 'name' | 'profileImage' | 'profileImageHash'>;
};

export type EventPurchase = {
  price: number;
  event: {
    id: string;
    title: string;
    /** "groupMonitoring" for support groups. */
    eventType?: string;
    consultants: Led[];
    dateLabel?: string;
    eventDate?: { startDate: string; endDate: string };
    eventTime?: { startTime: string; endTime: string };
  };
};

/** A purchase that follows from an earlier session is first meant for the same person. */
type ForSomebody = {
  /** Empty for the patient. If it is missing, checkout asks. */
  familyMember?: string;
};

export type ProgramPurchase = {
  program: {
    id: string;
    duration: number;
    durationId: string;
    name: string;
    price: number;
    mileStonesLabel?: string;
  };
  consultant: {
    id: string;
    name?: string;
    speciality?: string;
    profileImage?: string;
    profileImageHash?: string;
  };
  slot: ChosenSlot;
  programTreatmentPlanId?: string;
} & ForSomebody;

export type SessionPurchase = {
  consultant: {
    id: string;
    name?: string;
    typeIdName?: string;
    speciality?: string;
    profileImage?: string;
    profileImageHash?: string;
    /** For 60 minutes; 0 for a session that the membership pays for. */
    costValue?: number | string;
    /** The price that counts instead if the membership has no free session left. */
    costWithoutPlus?: number | string;
    employeeCostValue?: number | string;
    canOffer50PercentDiscount?: boolean;
  };
  duration: SessionDuration;
  selectedPackage: SessionPackage;
  slot: ChosenSlot;
  /** The appointment that moves to this consultant. It is paid already. */
  transferredAppointment?: string;
  /** The id of a treatment plan, or "additional-appointments". */
  consultantTreatmentPlan?: string;
  isOfferExpired?: boolean;
  /** When the plan's additional discount ends, in milliseconds since 1970. Missing if it has no end. */
  offerEndsAt?: number;
  programTreatmentPlanId?: string;
  organizationId?: string;
  isGoldenWarranty?: boolean;
  /** An empty record if there is no insurance. */
  insuranceData?: { insuranceCost?: number; coveredByInsurance?: boolean; cchi?: string; adult?: boolean };
  /** A held appointment that the patient now pays for. */
  appointmentId?: string;
  /** When the consultant gives it up, in milliseconds since 1970. */
  heldUntil?: number;
  isPaid?: boolean;
} & ForSomebody;

type AnyPurchase =
  | PlusPlanPurchase
  | CoursePurchase
  | InstantPurchase
  | InsuredInstantPurchase
  | LaboratoryPurchase
  | InsuredFollowUpPurchase
  | EventPurchase
  | ProgramPurchase
  | SessionPurchase;

type AllOf<Union> = Union extends unknown ? keyof Union : never;
/** One kind of purchase. The fields of the other kinds are undefined, so that each can be read. */
type Exactly<Kind> = Kind extends unknown
  ? Kind & { [Name in Exclude<AllOf<AnyPurchase>, keyof Kind>]?: undefined }
  : never;

/** What the payment screen is opened with. */
export type PaymentScreenParams = Exactly<AnyPurchase>;

type Kinds = {
  halvioPlus: PlusPlanPurchase;
  course: CoursePurchase;
  instant: InstantPurchase;
  insuranceInstant: InsuredInstantPurchase;
  laboratory: LaboratoryPurchase;
  insuranceFollowUp: InsuredFollowUpPurchase;
  event: EventPurchase;
  supportGroup: EventPurchase;
  program: ProgramPurchase;
  scheduled: SessionPurchase;
};

export type PurchaseKind = keyof Kinds;

/** What is bought, by the name of its kind. */
export type Bought = { [Kind in PurchaseKind]: { kind: Kind } & Kinds[Kind] }[PurchaseKind];

function kindOf(purchase: PaymentScreenParams): PurchaseKind {
  if (purchase.isHalvioPlus) return 'halvioPlus';
  if (purchase.course) return 'course';
  if (purchase.isInstant) return 'instant';
  if (purchase.isInsuranceInstant) return 'insuranceInstant';
  if (purchase.isZiridu) return 'laboratory';
  if (purchase.isInsuranceAppointment) return 'insuranceFollowUp';
  if (purchase.event) return purchase.event.eventType === 'groupMonitoring' ? 'supportGroup' : 'event';
  return purchase.program ? 'program' : 'scheduled';
}

/** Whoever pays after a flight reads when the session is by the clock there. */
function timeHere(chosen: ChosenSlot): ChosenSlot {
  const slot = slotHere(chosen);
  return slot === chosen ? chosen : { ...slot, dateLabel: calculateDate(slot) };
}

/** A scheduled session has no field that only it has. So the other kinds have to be checked first. */
export const recognise = (purchase: PaymentScreenParams) =>
  ({
    ...purchase,
    ...(purchase.slot && { slot: timeHere(purchase.slot) }),
    kind: kindOf(purchase),
  }) as Bought;

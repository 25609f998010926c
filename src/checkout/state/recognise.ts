import {
  type CoursePurchase,
  type EventPurchase,
  type InstantPurchase,
  type InsuredFollowUpPurchase,
  type InsuredInstantPurchase,
  type LaboratoryPurchase,
  type PaymentScreenParams,
  type PlusPlanPurchase,
  type ProgramPurchase,
  type SessionPurchase,
} from '../routes';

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

/** Only a scheduled session has no field of its own that tells it, so the order of the questions counts. */
export const recognise = (purchase: PaymentScreenParams) =>
  ({ ...purchase, kind: kindOf(purchase) }) as Bought;

import { patientId } from '@/foundation/here';
import { type PaymentMethodValue } from '@/shared/payment/PaymentOptionsModal';
import { type Bought } from '@/shared/purchase';

/** What the patient chooses at checkout beside the session itself. */
export type Choices = {
  /** Empty for the patient. */
  familyMember: string;
  coupon: string;
  referralBalance: number;
  isWalletUsed: boolean;
  isInsuranceUsed: boolean;
  /** Nothing while the usual way to pay stands. */
  paymentMethod: PaymentMethodValue | undefined;
};

const NOTHING_CHOSEN: Choices = {
  familyMember: '',
  coupon: '',
  referralBalance: 0,
  isWalletUsed: false,
  isInsuranceUsed: true,
  paymentMethod: undefined,
};

/** All that makes a session this one and no other, but for its time. Nothing for what has no time. */
function sessionOf(bought: Bought): unknown[] | undefined {
  switch (bought.kind) {
    case 'scheduled':
      return [
        bought.consultant.id,
        bought.duration.duration,
        bought.selectedPackage.numberOfAppointments,
        bought.appointmentId,
        bought.transferredAppointment,
        bought.consultantTreatmentPlan,
        bought.programTreatmentPlanId,
        bought.organizationId,
        bought.isGoldenWarranty,
        bought.insuranceData?.cchi,
      ];
    case 'program':
      return [bought.program.id, bought.consultant.id, bought.programTreatmentPlanId];
    case 'insuranceFollowUp':
      return [bought.appointmentId];
    default:
      return undefined;
  }
}

/** `below` is the key of the screen on which the time is chosen: once it has gone, a session is another purchase. */
function nameOf(bought: Bought, below: string | undefined) {
  const session = sessionOf(bought);
  return (
    session &&
    below &&
    JSON.stringify([patientId(), below, bought.kind, ...session.map((part) => part || '')])
  );
}

let kept: { name: string; choices: Choices } | undefined;

/**
 * What checkout begins with. A patient who comes back with another time for the same session finds everything
 * as it was: otherwise the session would be booked for another person, or at a higher price. Any other
 * purchase begins afresh, for the person whom it names.
 */
export function firstChoices(bought: Bought, below: string | undefined): Choices {
  if (kept && kept.name === nameOf(bought, below)) return kept.choices;
  const { familyMember = '' } = bought.kind === 'scheduled' || bought.kind === 'program' ? bought : {};
  return { ...NOTHING_CHOSEN, familyMember };
}

export function keepChoices(bought: Bought, below: string | undefined, choices: Choices) {
  const name = nameOf(bought, below);
  kept = name ? { name, choices } : undefined;
}

/** The insurance was chosen anew at "Book now": that it was switched off at an earlier checkout counts no more. */
export function insureAgain() {
  if (kept) kept.choices = { ...kept.choices, isInsuranceUsed: true };
}

/** For a way back that leads to a new screen `below`, where nothing is held for the patient any more. */
export function moveChoices(bought: Bought, below: string | undefined) {
  if (kept) keepChoices(bought, below, kept.choices);
}

/** What is bought next is another purchase. */
export function forgetChoices() {
  kept = undefined;
}

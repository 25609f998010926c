import { slotInServerTime } from '@/foundation/schedule';
import { type AppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { type CurrentClinicState } from '@/foundation/store/slices/current-clinic';
import { type Fields } from '@/server/app-types';
import {
  bookInstantAppointment,
  bookInsuranceAppointment,
  bookInsuranceInstant,
  bookProgramAppointment,
  bookScheduledAppointment,
  bookZiriduTest,
  payForCourse,
  type PaymentFields,
  subscribeToEvent,
  subscribeToHalvioPlus,
} from '@/server/checkout';
import { type Totals } from '@/shared/price/totals';
import {
  type ChosenSlot,
  type LaboratoryPurchase,
  type SessionPurchase,
  type Bought,
} from '@/shared/purchase';
import { type PaymentMethodValue } from '@/shared/payment/PaymentOptionsModal';

/** Laboratory orders and insured sessions name the instalments in `paymentMethod` alone. */
const WITHOUT_OWN_FIELD = ['insuranceInstant', 'insuranceFollowUp', 'laboratory'];

function paymentFields({ bought, method, isWalletUsed }: Press, applePaymentToken?: Fields): PaymentFields {
  const token = applePaymentToken && { applePaymentToken };
  if (isWalletUsed) {
    const rest = method === 'halvioWallet' ? undefined : { completePayment: method };
    return { paymentMethod: 'halvioWallet', ...rest, ...token };
  }
  const isNamed = ['tabby', 'tamara'].includes(method) && !WITHOUT_OWN_FIELD.includes(bought.kind);
  return { paymentMethod: method, ...(isNamed && { [method]: method }), ...token };
}

const times = (slot: ChosenSlot) => ({
  ...slotInServerTime(slot),
  complementaryDate: slot.complementaryDate,
});

const redeeming = ({ totals }: Press) => (totals.redeemed ? { redeemPromoCodeCashback: true as const } : {});

function originOf({ clinic, initialAppointmentTag: tag }: Press) {
  const { mainClinic, subClinic } = clinic;
  const place = subClinic.length ? { subClinic } : { mainClinic };
  return {
    ...(mainClinic.length && place),
    ...(tag && tag !== 'FLOW_A' && tag !== 'FLOW_B' && { tag }),
  };
}

const planOf = ({ consultantTreatmentPlan }: SessionPurchase) =>
  consultantTreatmentPlan === 'additional-appointments'
    ? { consultantRecommendation: true as const }
    : { consultantTreatmentPlan };

function scheduledBody(press: Press, session: SessionPurchase, payment: PaymentFields) {
  const { consultant, duration, selectedPackage, slot, transferredAppointment, insuranceData } = session;
  return {
    type: 'scheduled' as const,
    duration: duration.duration,
    durationId: duration.id || duration._id,
    consultantId: consultant.id,
    category: consultant.speciality,
    ...times(slot),
    ...payment,
    promocode: press.coupon,
    familyMember: press.familyMember,
    ...(selectedPackage.numberOfAppointments > 1 && { packageId: selectedPackage.id }),
    ...(transferredAppointment ? { appointmentId: transferredAppointment } : originOf(press)),
    ...planOf(session),
    ...redeeming(press),
    ...(session.organizationId && { organizationId: session.organizationId }),
    ...(session.isGoldenWarranty && { goldenWarranty: true as const }),
    ...(isInsuredSession(press) && {
      coveredByInsurance: true as const,
      cchi: insuranceData?.cchi,
      adult: insuranceData?.adult,
    }),
  };
}

function laboratoryBody(
  { customeDate, branch, ...order }: LaboratoryPurchase['ziriduData'],
  verifiedId: string | undefined,
) {
  return {
    name: customeDate.name,
    mobile: customeDate.phone,
    // The total goes by the patient's record, which may have been verified since the form was filled in.
    nationalId: verifiedId || customeDate.nationalId,
    nationalIdVerified: verifiedId ? true : customeDate.nationalIdVerified,
    branch: branch._id,
    ...(order.appointments?.length && { appointments: order.appointments }),
    ...(order.tests?.length && { tests: order.tests.map(({ _id }) => _id) }),
    ...(order.package?._id && { package: order.package._id }),
    ...(order.order && { order: order.order }),
  };
}

/** Sends what was pressed, in the form of its kind. Gives the reply's body. */
export function sendPurchase(press: Press, applePaymentToken?: Fields): Promise<unknown> {
  const { bought, coupon: promocode, familyMember, initialAppointmentTag } = press;
  const payment = paymentFields(press, applePaymentToken);
  const tag = initialAppointmentTag ?? undefined;
  switch (bought.kind) {
    case 'scheduled':
      return bookScheduledAppointment(scheduledBody(press, bought, payment), {
        heldAppointmentId: bought.appointmentId,
      });
    case 'program':
      return bookProgramAppointment({
        type: 'scheduled',
        isV3: true,
        programId: bought.program.id,
        consultantId: bought.consultant.id,
        category: bought.consultant.speciality,
        duration: bought.program.duration,
        durationId: bought.program.durationId,
        ...times(bought.slot),
        ...payment,
        familyMember,
        tag,
        ...redeeming(press),
        consultantTreatmentPlan: bought.programTreatmentPlanId,
      });
    case 'instant':
      return bookInstantAppointment({
        type: 'instant',
        isNewInstant: true,
        promocode,
        duration: bought.duration,
        durationId: bought.durationId,
        consultantGender: bought.gender ?? '',
        ...payment,
        familyMember,
        acceptedMethods: bought.sessionMethods,
        feelings: bought.selectedSubcategories,
        instantType: bought.tag,
        genderExperiment: press.instantFlow,
        tag,
        instantAppointmentText: bought.detailsText || undefined,
        instantTestsDiscount: bought.instantTestsDiscount || undefined,
        ...redeeming(press),
      });
    case 'insuranceInstant':
      return bookInsuranceInstant({
        type: 'instant',
        category: 'Psychological',
        coveredByInsurance: true,
        isNewInstant: true,
        ...payment,
        insuranceMedicalService: bought.insuranceMedicalService,
        insuranceData: bought.insuranceData,
        cchi: bought.cchi,
      });
    case 'insuranceFollowUp':
      return bookInsuranceAppointment({
        ...slotInServerTime(bought.slot),
        durationId: bought.durationId,
        appointmentId: bought.appointmentId,
        ...payment,
      });
    case 'laboratory':
      return bookZiriduTest({ ...laboratoryBody(bought.ziriduData, press.verifiedId), ...payment });
    case 'event':
    case 'supportGroup':
      return subscribeToEvent({
        eventId: bought.event.id,
        promocode,
        ...payment,
        familyMember,
        ...redeeming(press),
      });
    case 'course':
      return payForCourse({ courseId: bought.course._id, ...payment, ...redeeming(press) });
    case 'halvioPlus':
      return subscribeToHalvioPlus({
        planId: bought.halvioPlusItem._id,
        ...payment,
        ...redeeming(press),
      });
  }
}

export type PayWith = PaymentMethodValue | 'halvioWallet';

/**
 * Everything that a purchase depends on, as it stood when the patient pressed: what changes on the screen afterwards
 * changes neither the request nor what is told of it.
 */
export type Press = {
  bought: Bought;
  totals: Totals & { cost: number };
  method: PayWith;
  /** What the patient has chosen, also when nothing is left to pay. */
  chosenMethod: PaymentMethodValue;
  isWalletUsed: boolean;
  balance: number;
  coupon: string;
  isInsuranceUsed: boolean;
  /** Empty for the patient. */
  familyMember: string;
  /** How the booking began and for which clinic, as both stood when the screen was opened. */
  initialAppointmentTag: AppointmentTag | null;
  clinic: Pick<CurrentClinicState, 'mainClinic' | 'subClinic'>;
  instantFlow?: string;
  /** The patient's identity number, where it is verified and can be read on this device. */
  verifiedId?: string;
};

/** A scheduled session that the insurer pays for, but for the patient's share. */
export const isInsuredSession = ({ bought, isInsuranceUsed }: Press) =>
  bought.kind === 'scheduled' && isInsuranceUsed && Boolean(bought.insuranceData?.coveredByInsurance);

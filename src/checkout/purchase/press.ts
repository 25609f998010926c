import { type AppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { type CurrentClinicState } from '@/foundation/store/slices/current-clinic';
import { type PaymentMethodValue } from '../payment-context';
import { type Bought } from '../state/recognise';
import { type Totals } from '../state/totals';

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
};

/** A scheduled session that the insurer pays for, but for the patient's share. */
export const isInsuredSession = ({ bought, isInsuranceUsed }: Press) =>
  bought.kind === 'scheduled' && isInsuranceUsed && Boolean(bought.insuranceData?.coveredByInsurance);

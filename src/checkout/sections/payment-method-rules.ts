import { IsIos } from '@/foundation/constants';
import { type PaymentMethodValue } from '../payment-context';

type Offer = {
  isInsuranceAppointment: boolean;
  isInsuranceInstant: boolean;
  /** True for numbers from outside Saudi Arabia, whatever its name says: instalments need one from there. */
  isSuadi: boolean;
  /** What the chosen method has to pay, once the wallet has paid its part. */
  _total: number;
};

const isOutOfReach = ({ isInsuranceAppointment, isInsuranceInstant, isSuadi }: Offer) =>
  isInsuranceAppointment || isInsuranceInstant || isSuadi;

export const computeHideTabby = (offer: Offer) => isOutOfReach(offer) || offer._total < 75;

export const computeHideTamara = (offer: Offer) =>
  isOutOfReach(offer) || offer._total < 100 || offer._total > 2500;

/** Whether the method goes when the wallet begins to pay a part. With Tamara, a large rest then isn't split any more. */
export const isDroppedForWallet = (method: PaymentMethodValue, offer: Offer) =>
  offer._total > 0 &&
  ((method === 'tabby' && (offer.isSuadi || offer._total < 75)) ||
    (method === 'tamara' && (offer.isSuadi || offer._total < 100 || offer._total > 2000)));

/** What takes the place of instalments that are no longer offered. */
export const standardMethod = (): PaymentMethodValue => (IsIos ? 'wallet' : 'card');

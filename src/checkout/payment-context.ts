import { defineContext } from '@/foundation/define-context';
import { type FamilyMemberRecord } from '@/foundation/store/types';
import { type HalvioPlusUsage } from '@/server/membership';
import { type Payment } from '@/server/payments';
import { type useWallet } from '@/server/wallet';
import { type PaymentMethodValue } from '@/shared/payment/PaymentOptionsModal';
import { type PaymentScreenParams } from '@/shared/purchase';

type Setter<Value> = (value: Value) => void;

/** What the payment screen's container holds for all its sections. */
export type PaymentState = {
  /** What is being bought, as the screen was opened for it. */
  purchase: PaymentScreenParams;
  selectedPackage: PaymentScreenParams['selectedPackage'];
  program: PaymentScreenParams['program'];
  course: PaymentScreenParams['course'];
  event: PaymentScreenParams['event'];
  isInstant: boolean;
  isInsuranceInstant: boolean;
  isInsuranceAppointment: boolean;
  isZiridu: boolean;
  isHalvioPlus: boolean;
  /** The insurer pays a part. It covers the patient alone. */
  isInsured: boolean;
  insuranceData: { insuranceCost?: number; coveredByInsurance?: boolean; cchi?: string; adult?: boolean };
  instantTestsDiscount: boolean;
  isGoldenWarranty: boolean;

  /** Before any discount. Absent when the price isn't known, and then nothing can be bought. */
  cost: number | undefined;
  discount: number;
  vat: number;
  total: number;
  /** What lowers the total, or for whom it is, is still on its way: the sum of this moment can't be paid. */
  isTotalOpen: boolean;
  isHalvioPlusDiscount: boolean;
  /** The promo code in force; empty without. */
  realCoupon: string;
  /** In force for the same session at another time; it is to be applied again, with `isAgain`. Empty without. */
  formerCoupon: string;
  /** Was in force until it ended by itself. Empty without. */
  endedCoupon: string;
  /** Applies a code, or removes the one in force. A new one puts the referral balance aside. */
  applyCoupon: (code: string, isAgain?: boolean) => Promise<void>;
  redeemCashbackValue: number;
  setRedeemCashbackValue: Setter<number>;
  toggleRedeemCashback: boolean;
  setToggleRedeemCashback: Setter<boolean>;
  redeemReferralBalance: (amount: number) => void;

  paymentMethod: PaymentMethodValue;
  setPaymentMethod: Setter<PaymentMethodValue>;
  wallet: ReturnType<typeof useWallet>;
  isWalletToggleEnabled: boolean;
  setIsWalletToggleEnabled: Setter<boolean>;
  halvioPlusData: HalvioPlusUsage | null | undefined;
  isInsuranceUsageToggleEnabled: boolean;
  setInsuranceUsageToggleEnabled: Setter<boolean>;
  /** Empty for the patient. */
  familyMember: string;
  setFamilyMember: Setter<string>;
  familyMembersData: FamilyMemberRecord[];
  showVerifyIdModal: boolean;
  setShowVerifyIdModal: Setter<boolean>;

  /**
   * Buys, whatever the kind. It holds the screen while it runs, does nothing at a second press, asks a guest to sign in
   * first, and says by itself what went wrong: through `payment`.
   */
  book: (method: PaymentMethodValue | 'halvioWallet') => Promise<void>;
  /** The bank's page, what went wrong, and how the patient leaves either. */
  payment: Payment;
  /** Also while a bank confirms without a page. */
  loading: boolean;
  /** What had lowered the total has ended or was used up elsewhere: nothing was sent, and the press is asked for again. */
  isTotalNew: boolean;
  /** What went wrong is that the chosen time is gone. */
  isSlotError: boolean;
  isSuccessInstanceAppointment: boolean;
  setIsSuccessInstanceAppointment: Setter<boolean>;
  instantAppointmentId: string;
};

export const [PaymentContext, usePaymentContext] = defineContext<PaymentState>('PaymentContext');

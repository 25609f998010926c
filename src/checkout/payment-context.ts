import { type FamilyMemberRecord } from '@/foundation/store/types';
import { type HalvioPlusUsage } from '@/server/membership';
import { type useWallet } from '@/server/wallet';
import { type PaymentScreenParams } from './routes';

type Setter<Value> = (value: Value) => void;

/** "wallet" is Apple Pay. */
export type PaymentMethodValue = 'wallet' | 'card' | 'tabby' | 'tamara';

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
  insuranceData: { insuranceCost?: number; coveredByInsurance?: boolean; cchi?: string; adult?: boolean };
  instantTestsDiscount: boolean;
  isGoldenWarranty: boolean;

  /** Before any discount. Absent when the price isn't known, and then nothing can be bought. */
  cost: number | undefined;
  discount: number;
  vat: number;
  total: number;
  /** Something that lowers the total is still on its way: nobody may pay the sum of this moment. */
  isTotalOpen: boolean;
  isHalvioPlusDiscount: boolean;
  /** The promo code in force; empty without. */
  realCoupon: string;
  /** In force for the same session at another time; it is to be applied again, with `isAgain`. Empty without. */
  formerCoupon: string;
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
   * first, and says by itself what went wrong: through `error`.
   */
  book: (method: PaymentMethodValue | 'halvioWallet') => Promise<void>;
  /** Also while a bank confirms without a page. */
  loading: boolean;
  /** Something that had lowered the total was used up elsewhere: nothing was sent, and the press is asked for again. */
  isTotalNew: boolean;
  /** Nobody knows yet whether the patient has paid, and the bank is about to say it. */
  isBankAsked: boolean;
  /**
   * Looks whether what was sent is paid, for some seconds unless the patient gave it up on the page itself; then the
   * patient goes on to its end. Await it whenever the payment page has closed, and step back only after a false.
   */
  checkPaid: (isGivenUp?: boolean) => Promise<boolean>;
  paymentLink: string;
  setPaymentLink: Setter<string>;
  error: string;
  setError: Setter<string>;
  isSlotError: boolean;
  showModal: boolean;
  setShowModal: Setter<boolean>;
  isSuccessInstanceAppointment: boolean;
  setIsSuccessInstanceAppointment: Setter<boolean>;
  instantAppointmentId: string;
};

declare module '@/foundation/contexts' {
  interface ContextValues {
    PaymentContext: PaymentState;
  }
}

import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { recordPage, report } from '@/foundation/analytics';
import { checkoutEvents, paymentPage } from '@/foundation/analytics/events/checkout';
import { IsIos } from '@/foundation/constants';
import { PaymentContext } from '@/foundation/contexts';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useAppSelector } from '@/foundation/store';
import { useAppointmentTagSelector } from '@/foundation/store/slices/appointment-tag';
import { useCurrentClinic } from '@/foundation/store/slices/current-clinic';
import { canPayWithApple } from '@/platform/apple-pay';
import { useGetFamilyMembers } from '@/server/family';
import { useHalvioPlusSubscription, useMemberOffer } from '@/server/membership';
import { useCashBack, useWallet } from '@/server/wallet';
import { type PaymentMethodValue, type PaymentState } from '../payment-context';
import { type PayWith, type Press } from '../purchase/press';
import { reportedPurchase } from '../purchase/reported';
import { usePurchase } from '../purchase/use-purchase';
import { recognise } from './recognise';
import { totalsOf } from './totals';
import { usePromoCode } from './use-promo-code';

/** Apple Pay where it works, until the patient chooses. */
function usePaymentMethod() {
  const [chosen, setPaymentMethod] = useState<PaymentMethodValue>();
  const [hasApplePay, setHasApplePay] = useState(false);
  useEffect(() => {
    if (IsIos) canPayWithApple().then(setHasApplePay, () => {});
  }, []);
  return { paymentMethod: chosen ?? (hasApplePay ? 'wallet' : 'card'), setPaymentMethod } as const;
}

const NOBODY: PaymentState['familyMembersData'] = [];

function usePaymentState(): PaymentState {
  const purchase = useRouteParams<'payment-screen'>();
  const bought = recognise(purchase);
  const patient = useAppSelector((state) => state.auth.user?.user);

  const { paymentMethod, setPaymentMethod } = usePaymentMethod();
  const balance = useWallet();
  // A guest has no wallet, and none is on its way.
  const wallet = { ...balance, isLoading: Boolean(patient) && balance.isLoading };
  const cashback = useCashBack();
  const isOnline = useAppSelector(({ network }) => network.isConnected);
  const membership = useHalvioPlusSubscription();
  const { amount: memberPercent } = useMemberOffer();
  const familyMembersData = useGetFamilyMembers().data ?? NOBODY;

  const [isWalletToggleEnabled, setIsWalletToggleEnabled] = useState(false);
  const [isInsuranceUsageToggleEnabled, setInsuranceUsageToggleEnabled] = useState(true);
  const [chosenMember, setFamilyMember] = useState('');
  const [showVerifyIdModal, setShowVerifyIdModal] = useState(false);
  const [referralBalance, setReferralBalance] = useState(0);
  const [toggleRedeemCashback, setToggleRedeemCashback] = useState(false);
  // A new code takes the place of the cashback, which can be turned on again beside it.
  const promo = usePromoCode(bought, () => {
    setToggleRedeemCashback(referralBalance > 0);
    setReferralBalance(0);
  });

  const totals = totalsOf(bought, {
    memberPercent,
    isTaxExempt: Boolean(patient?.nationalIdVerified),
    isInsuranceUsed: isInsuranceUsageToggleEnabled,
    codeValue: promo.value,
    referralBalance,
    isWalletUsed: isWalletToggleEnabled,
    cashbackBalance: cashback.data ?? 0,
  });
  const needsCashback = isWalletToggleEnabled && cashback.data === undefined;
  // Without a connection the press says what is wrong.
  const isTotalOpen = Boolean(
    isOnline && (promo.isChecking || membership.isLoading || (needsCashback && cashback.isLoading)),
  );

  // Home and other screens empty these while checkout is open. A second attempt needs them as the first did.
  const [initialAppointmentTag] = useState(useAppointmentTagSelector());
  const [clinic] = useState(useCurrentClinic());

  // The insurer covers the patient alone.
  const isInsured =
    bought.kind === 'insuranceInstant' ||
    bought.kind === 'insuranceFollowUp' ||
    (isInsuranceUsageToggleEnabled && Boolean(purchase.insuranceData?.coveredByInsurance));
  const familyMember = isInsured ? '' : chosenMember;

  const pressed = (method: PayWith): Press | undefined =>
    totals.cost === undefined || needsCashback
      ? undefined
      : {
          bought,
          totals: { ...totals, cost: totals.cost },
          method,
          chosenMethod: paymentMethod,
          isWalletUsed: isWalletToggleEnabled,
          balance: wallet.data ?? 0,
          coupon: promo.code,
          isInsuranceUsed: isInsuranceUsageToggleEnabled,
          familyMember,
          initialAppointmentTag,
          clinic,
          instantFlow: patient?.instantFlow,
        };
  const progress = usePurchase({
    pressed,
    familyMembers: familyMembersData,
    heldUntil: purchase.heldUntil,
  });

  return {
    ...progress,
    purchase,
    selectedPackage: purchase.selectedPackage,
    program: purchase.program,
    course: purchase.course,
    event: purchase.event,
    isInstant: bought.kind === 'instant',
    isInsuranceInstant: bought.kind === 'insuranceInstant',
    isInsuranceAppointment: bought.kind === 'insuranceFollowUp',
    isZiridu: bought.kind === 'laboratory',
    isHalvioPlus: bought.kind === 'halvioPlus',
    insuranceData: (bought.kind === 'scheduled' && bought.insuranceData) || {},
    instantTestsDiscount: Boolean(purchase.instantTestsDiscount),
    isGoldenWarranty: Boolean(purchase.isGoldenWarranty),

    cost: totals.cost,
    discount: totals.discount,
    vat: totals.vat,
    total: totals.total,
    isTotalOpen,
    isHalvioPlusDiscount: totals.isHalvioPlusDiscount,
    realCoupon: promo.code,
    applyCoupon: promo.applyCoupon,
    redeemCashbackValue: totals.redeemed,
    setRedeemCashbackValue: setReferralBalance,
    toggleRedeemCashback,
    setToggleRedeemCashback,
    redeemReferralBalance: (amount) => setReferralBalance(totals.redeemed ? 0 : amount),

    paymentMethod,
    setPaymentMethod,
    wallet,
    isWalletToggleEnabled,
    setIsWalletToggleEnabled,
    halvioPlusData: membership.data,
    isInsuranceUsageToggleEnabled,
    setInsuranceUsageToggleEnabled,
    familyMember,
    setFamilyMember,
    familyMembersData,
    showVerifyIdModal,
    setShowVerifyIdModal,
  };
}

/** Tells of each stay on the screen with the price of the moment. */
function useVisits({ purchase, cost }: PaymentState) {
  const isFocused = useIsFocused();
  const begin = useEffectEvent(() => {
    const shown = reportedPurchase(recognise(purchase), cost);
    report(checkoutEvents.screenShown, shown);
    return recordPage(paymentPage, shown);
  });
  useEffect(() => (isFocused ? begin() : undefined), [isFocused]);
}

/** Gives the payment screen everything that its parts show and do, as `PaymentContext`. */
export const PaymentScreenHOC = (Screen: ComponentType) =>
  function PaymentScreenContainer() {
    const state = usePaymentState();
    useVisits(state);
    return (
      <PaymentContext.Provider value={state}>
        <Screen />
      </PaymentContext.Provider>
    );
  };

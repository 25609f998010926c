import { useIsFocused, useRoute } from '@react-navigation/native';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { recordPage, report } from '@/foundation/analytics';
import { checkoutEvents, paymentPage } from '@/foundation/analytics/events/checkout';
import { IsIos } from '@/foundation/constants';
import { PaymentContext } from '@/foundation/contexts';
import { useRootNavigation, useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { useAppSelector } from '@/foundation/store';
import { useAppointmentTagSelector } from '@/foundation/store/slices/appointment-tag';
import { useCurrentClinic } from '@/foundation/store/slices/current-clinic';
import { canPayWithApple } from '@/platform/apple-pay';
import { useGetFamilyMembers } from '@/server/family';
import { type Balances, readBalances } from '@/server/checkout/balances';
import { useHalvioPlusSubscription } from '@/server/membership';
import { useCashBack, useRedeemableCashback, useWallet } from '@/server/wallet';
import { type PaymentMethodValue, type PaymentState } from '../payment-context';
import { type PayWith, type Press } from '../purchase/press';
import { reportedPurchase } from '../purchase/reported';
import { usePurchase } from '../purchase/use-purchase';
import { type Choices, firstChoices, keepChoices } from './kept-choices';
import { type Bought, recognise } from './recognise';
import { asPaidFor, totalsOf, usedBalances } from './totals';
import { usePromoCode } from './use-promo-code';

/** Apple Pay where it works, until the patient chooses. */
function usePaymentMethod(first: PaymentMethodValue | undefined) {
  const [chosen, setPaymentMethod] = useState(first);
  const [hasApplePay, setHasApplePay] = useState(false);
  useEffect(() => {
    if (IsIos) canPayWithApple().then(setHasApplePay, () => {});
  }, []);
  return { chosen, paymentMethod: chosen ?? (hasApplePay ? 'wallet' : 'card'), setPaymentMethod } as const;
}

/** The key of the screen to which the way back leads. */
function useBelow() {
  const navigation = useRootNavigation();
  const { key } = useRoute();
  const [below] = useState(() => {
    const { routes } = navigation.getState();
    return routes[routes.findIndex((route) => route.key === key) - 1]?.key;
  });
  return below;
}

function useKeeping(bought: Bought, below: string | undefined, choices: Choices) {
  const keep = useEffectEvent(() => keepChoices(bought, below, choices));
  const { familyMember, coupon, referralBalance, isWalletUsed, paymentMethod } = choices;
  useEffect(() => keep(), [familyMember, coupon, referralBalance, isWalletUsed, paymentMethod]);
}

const NOBODY: PaymentState['familyMembersData'] = [];

function usePaymentState(): PaymentState {
  const purchase = useRouteParams<'payment-screen'>();
  const patient = useAppSelector((state) => state.auth.user?.user);
  const membership = useHalvioPlusSubscription();
  const bought = asPaidFor(recognise(purchase), membership.data);

  const below = useBelow();
  const [first] = useState(() => firstChoices(bought, below));
  const { chosen, paymentMethod, setPaymentMethod } = usePaymentMethod(first.paymentMethod);
  const balance = useWallet();
  // A guest has no wallet, and none is on its way.
  const wallet = { ...balance, isLoading: Boolean(patient) && balance.isLoading };
  // Whoever comes back may have topped it up meanwhile, or spent it.
  useWhenInFront(() => {
    if (patient) void balance.refetch({ cancelRefetch: false });
  });
  const cashback = useCashBack();
  const isOnline = useAppSelector(({ network }) => network.isConnected);
  const redeemable = useRedeemableCashback({ disabled: !patient });
  const familyMembersData = useGetFamilyMembers().data ?? NOBODY;

  const [isWalletToggleEnabled, setIsWalletToggleEnabled] = useState(first.isWalletUsed);
  const [isInsuranceUsageToggleEnabled, setInsuranceUsageToggleEnabled] = useState(true);
  const [chosenMember, setFamilyMember] = useState(first.familyMember);
  const [showVerifyIdModal, setShowVerifyIdModal] = useState(false);
  const [referralBalance, setReferralBalance] = useState(first.referralBalance);
  const [toggleRedeemCashback, setToggleRedeemCashback] = useState(false);
  // A new code takes the place of the cashback, which can be turned on again beside it.
  const promo = usePromoCode(bought, () => {
    setToggleRedeemCashback(referralBalance > 0);
    setReferralBalance(0);
  });
  useKeeping(bought, below, {
    familyMember: chosenMember,
    // While the code of before is checked again it isn't in force, and not given up either.
    coupon: promo.isChecking ? first.coupon : promo.code,
    referralBalance,
    isWalletUsed: isWalletToggleEnabled,
    paymentMethod: chosen,
  });

  const totalsWith = ({ usage, referral = referralBalance, cashback: given = 0 }: Balances) =>
    totalsOf(asPaidFor(recognise(purchase), usage), {
      memberPercent: usage && !usage.expired ? usage.amount : 0,
      isTaxExempt: Boolean(patient?.nationalIdVerified),
      isInsuranceUsed: isInsuranceUsageToggleEnabled,
      codeValue: promo.value,
      referralBalance: Math.min(referralBalance, referral),
      isWalletUsed: isWalletToggleEnabled,
      cashbackBalance: given,
    });
  const known = { usage: membership.data, referral: redeemable.data?.remaining, cashback: cashback.data };
  const totals = totalsWith(known);
  const isTotalRight = async () => {
    const names = usedBalances(known, (balances) => totalsWith(balances).total);
    const now = { ...known, ...(await readBalances(names, patient?.id ?? '')) };
    return totalsWith(now).total === totals.total;
  };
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
    isTotalRight,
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
    formerCoupon: first.coupon,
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

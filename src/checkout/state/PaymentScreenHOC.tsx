import { useRoute } from '@react-navigation/native';
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { recordPage, report } from '@/foundation/analytics';
import { checkoutEvents, paymentPage } from '@/foundation/analytics/events/checkout';
import { IsIos } from '@/foundation/constants';
import { usePatient } from '@/foundation/here';
import { useRootNavigation, useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { useAppSelector } from '@/foundation/store';
import { useAppointmentTagSelector } from '@/foundation/store/slices/appointment-tag';
import { useCurrentClinic } from '@/foundation/store/slices/current-clinic';
import { canPayWithApple } from '@/platform/apple-pay';
import { asRecord } from '@/server/app-types';
import {
  type Balances,
  type CostQuote,
  getCostQuote,
  type QuoteQuery,
  readBalances,
} from '@/server/checkout';
import { isPassing, replyOf } from '@/server/failures';
import { useGetFamilyMemberById, useGetFamilyMembers } from '@/server/family';
import { useHalvioPlusSubscription } from '@/server/membership';
import { useCashBack, useRedeemableCashback, useWallet } from '@/server/wallet';
import { useOwnIdentity } from '@/shared/own-identity';
import { asPaidFor, totalsOf, usedBalances } from '@/shared/price/totals';
import { useIsOfferExpired } from '@/shared/price/use-is-offer-expired';
import { type Bought, type PaymentScreenParams, recognise } from '@/shared/purchase';
import { type PaymentMethodValue } from '@/shared/payment/PaymentOptionsModal';
import { PaymentContext, type PaymentState } from '../payment-context';
import { type PayWith, type Press } from '../purchase/request-of';
import { reportedPurchase } from '../purchase/sent-purchases';
import { usePurchase } from '../purchase/use-purchase';
import { type Choices, firstChoices, keepChoices } from './kept-choices';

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
  const { familyMember, coupon, referralBalance, isWalletUsed, isInsuranceUsed, paymentMethod } = choices;
  // Again on coming back: the payment of a membership, which opens from here, keeps its own.
  useWhenInFront(
    () => keepChoices(bought, below, choices),
    [familyMember, coupon, referralBalance, isWalletUsed, isInsuranceUsed, paymentMethod],
  );
}

const NO_MEMBERS: PaymentState['familyMembersData'] = [];

function usePaymentState(): PaymentState {
  const opened = useRouteParams<'payment-screen'>();
  const isOfferExpired = useIsOfferExpired(opened);
  const purchase = isOfferExpired ? ({ ...opened, isOfferExpired } as PaymentScreenParams) : opened;
  // An offer that ends while checkout is open raises a total that the patient has read already.
  const [isEndKnown, setIsEndKnown] = useState(isOfferExpired);
  const patient = usePatient();
  const identity = useOwnIdentity();
  const membership = useHalvioPlusSubscription();
  const bought = asPaidFor(recognise(purchase), membership.data);

  const below = useBelow();
  const [first] = useState(() => firstChoices(bought, below));
  const { chosen, paymentMethod, setPaymentMethod } = usePaymentMethod(first.paymentMethod);
  const balance = useWallet();
  // A guest has no wallet, and none is on its way.
  const wallet = { ...balance, isLoading: Boolean(patient) && balance.isLoading };
  // A patient who comes back may have topped it up meanwhile, or spent it.
  useWhenInFront(() => {
    if (patient) void balance.refetch({ cancelRefetch: false });
  });
  const cashback = useCashBack();
  const isOnline = useAppSelector(({ network }) => network.isConnected);
  const redeemable = useRedeemableCashback({ disabled: !patient });
  const family = useGetFamilyMembers();
  const listedMembers = family.data ?? NO_MEMBERS;

  const [isWalletToggleEnabled, setIsWalletToggleEnabled] = useState(first.isWalletUsed);
  const [isInsuranceUsageToggleEnabled, setInsuranceUsageToggleEnabled] = useState(first.isInsuranceUsed);
  const [chosenMember, setFamilyMember] = useState(first.familyMember);
  // Who was tapped away by mistake can be chosen again, even if the list of the family can't be read.
  const named = chosenMember || first.familyMember;
  // An earlier session may name somebody whom the patient has taken out of the family since.
  const isInFamily = !named || listedMembers.some(({ _id }) => _id === named);
  // Without a connection the list is an old one, and may lack somebody who is new. Whoever has left it is gone at once.
  const [listedMember, setListedMember] = useState('');
  if (isInFamily && listedMember !== named) setListedMember(named);
  const isListNew = !family.isFetching && !family.isPaused;
  const isTakenOut = !isInFamily && family.isSuccess && (isListNew || listedMember === named);
  if (isTakenOut && chosenMember) setFamilyMember('');
  const isInsured =
    bought.kind === 'insuranceInstant' ||
    bought.kind === 'insuranceFollowUp' ||
    (isInsuranceUsageToggleEnabled && Boolean(purchase.insuranceData?.coveredByInsurance));
  const familyMember = isInsured ? '' : chosenMember;
  // The list may take its time or fail, and the page has to say for whom one pays.
  const member = useGetFamilyMemberById(isInsured ? '' : named);
  const familyMembersData =
    isInFamily || isTakenOut || !member.data ? listedMembers : [...listedMembers, member.data];
  const isUnnamed = Boolean(familyMember) && !familyMembersData.some(({ _id }) => _id === familyMember);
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
    // While the earlier code is checked again, it isn't in force, but it isn't given up either.
    coupon: promo.isChecking ? first.coupon : promo.code,
    referralBalance,
    isWalletUsed: isWalletToggleEnabled,
    isInsuranceUsed: isInsuranceUsageToggleEnabled,
    paymentMethod: chosen,
  });

  const ownId = patient?.nationalIdVerified ? identity?.nationalId : undefined;
  // Tests can be for somebody else, whose name must not go out with the patient's number.
  const testedId = bought.kind === 'laboratory' ? bought.ziriduData.customeDate.nationalId : '';
  const verifiedId = !testedId || testedId === ownId ? ownId : undefined;
  // An order of tests says itself whose number is verified, and this device may not be able to read the patient's.
  const isTaxExempt =
    bought.kind === 'laboratory'
      ? Boolean(verifiedId || bought.ziriduData.customeDate.nationalIdVerified)
      : Boolean(patient?.nationalIdVerified);
  const totalsWith = (
    { usage, referral = referralBalance, cashback: given = 0 }: Balances,
    offered: PaymentScreenParams = purchase,
  ) =>
    totalsOf(asPaidFor(recognise(offered), usage), {
      memberPercent: usage && !usage.expired ? usage.amount : 0,
      isTaxExempt,
      isInsuranceUsed: isInsuranceUsageToggleEnabled,
      codeValue: promo.value,
      referralBalance: Math.min(referralBalance, referral),
      isWalletUsed: isWalletToggleEnabled,
      cashbackBalance: given,
    });
  const known: Balances = {
    usage: membership.data,
    referral: redeemable.data?.remaining,
    cashback: cashback.data,
    wallet: wallet.data,
  };
  const totals = totalsWith(known);
  const isTotalRight = async () => {
    if (isUnnamed) {
      void member.refetch();
      void family.refetch();
      throw member.error ?? new Error('Nobody knows for whom this is.');
    }
    const names: (keyof Balances)[] = usedBalances(known, (balances) => totalsWith(balances).total);
    if (isWalletToggleEnabled && totals.total) names.push('wallet');
    const [balances, isCodeRight] = await Promise.all([
      readBalances(names, patient?.id ?? ''),
      promo.isStillRight(),
    ]);
    const now = { ...known, ...balances };
    setIsEndKnown(isOfferExpired);
    const shown = totalsWith(known, isEndKnown ? purchase : opened).total;
    // The bank takes what the wallet lacks.
    const isRestRight = Math.min(now.wallet ?? 0, shown) === Math.min(known.wallet ?? 0, shown);
    return isCodeRight && isRestRight && totalsWith(now).total === shown;
  };
  const needsCashback = isWalletToggleEnabled && cashback.data === undefined;
  // Without a connection the press says what is wrong.
  const isTotalOpen = Boolean(
    isOnline &&
    (promo.isChecking ||
      membership.isLoading ||
      (needsCashback && cashback.isLoading) ||
      (isUnnamed && (member.isLoading || family.isLoading))),
  );

  // Home and other screens empty these while checkout is open. A second attempt needs them as the first did.
  const [initialAppointmentTag] = useState(useAppointmentTagSelector());
  const [clinic] = useState(useCurrentClinic());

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
          verifiedId,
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
    isInsured,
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
    endedCoupon: promo.ended,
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
  useWhenInFront(() => {
    const shown = reportedPurchase(recognise(purchase), cost);
    report(checkoutEvents.screenShown, shown);
    return recordPage(paymentPage, shown);
  });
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

type AppliedCode = {
  code: string;
  value: number;
  /** The one before, if it has ended by itself. */
  ended: string;
};

const NONE: AppliedCode = { code: '', value: 0, ended: '' };

function queryFor(bought: Bought, promocode: string): QuoteQuery {
  switch (bought.kind) {
    case 'event':
    case 'supportGroup':
      return { promocode, eventId: bought.event.id };
    case 'instant': {
      const { duration, consultantType, tag } = bought;
      return { promocode, duration, consultantType, instantAppointmentTag: tag };
    }
    case 'scheduled':
      return { promocode, duration: bought.duration.duration, consultantId: bought.consultant.id };
    default:
      return { promocode };
  }
}

/** What the code takes off; nothing when the quote is of no known kind. */
function valueOf({ type, original, total, discount }: CostQuote) {
  if (type === 'percentage') return original - total;
  if (type === 'fixed') return total === 0 ? original : discount;
  return undefined;
}

async function readValue(bought: Bought, code: string) {
  const quote = await getCostQuote(queryFor(bought, code));
  return quote && valueOf(quote);
}

async function check(bought: Bought, code: string): Promise<AppliedCode> {
  const value = await readValue(bought, code);
  if (value === undefined) throw new Error('The server knows no such code.');
  return { code, value, ended: '' };
}

/**
 * A reason in `err` is about the code, with any status. Without one, a firewall's refusal or that of a broken server leaves
 * open what the code is worth, as does a missing sign-in.
 */
function nothingIfRefused(failure: unknown) {
  const reply = replyOf(failure);
  if (!reply || reply.status === 401) throw failure;
  if (!asRecord(reply.data).err && (reply.status === 403 || isPassing(reply.status))) throw failure;
  return undefined;
}

/** The one promo code of a purchase. `onApplied` runs when a new one has come into force. */
function usePromoCode(bought: Bought, onApplied: () => void) {
  const [applied, setApplied] = useState(NONE);
  const checking = useRef<Promise<void>>(undefined);
  const [isChecking, setIsChecking] = useState(false);

  /** Applies a code, or removes the one in force. A second press while one is checked waits for the same answer. */
  function applyCoupon(code: string, isAgain = false): Promise<void> {
    if (applied.code) {
      setApplied(NONE);
      return Promise.resolve();
    }
    setIsChecking(true);
    checking.current ??= check(bought, code)
      .then((next) => {
        setApplied(next);
        if (!isAgain) onApplied();
      })
      .finally(() => {
        checking.current = undefined;
        setIsChecking(false);
      });
    return checking.current;
  }

  /** Whether it still takes off as much. From here on it counts as it is now, and not at all once it has ended. */
  async function isStillRight() {
    const { code } = applied;
    if (!code) return true;
    const value = await readValue(bought, code).catch(nothingIfRefused);
    if (value === applied.value) return true;
    setApplied(value === undefined ? { ...NONE, ended: code } : { code, value, ended: '' });
    return false;
  }
  return { ...applied, isChecking, applyCoupon, isStillRight };
}

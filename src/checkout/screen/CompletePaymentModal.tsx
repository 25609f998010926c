import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { useAfter } from '@/foundation/here';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { recognise } from '@/shared/purchase';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { usePaymentContext } from '../payment-context';
import { PaymentSheet, usePaymentSheet } from '@/shared/payment/PaymentSheet';
import { moveChoices } from '../state/kept-choices';

/** Milliseconds. A sheet that leads elsewhere is gone before the screen changes. */
const LEAVING = 400;

/** The page on which the patient pays, or why a purchase didn't go through. */
export function CompletePaymentModal() {
  const { payment, loading, isSlotError, program, selectedPackage, instantAppointmentId } =
    usePaymentContext();
  const { stepBack, chooseAnotherTime } = useWayBack();
  useWalletGuard();
  const sheet = usePaymentSheet(payment, async (isPaid) => {
    // The chosen time is held for the payment that was given up. Messages leave the patient here, where another way to
    // pay can be chosen.
    const isGivenUp = isPaid && !(await isPaid) && !instantAppointmentId;
    if ((isGivenUp || isSlotError) && (program || selectedPackage)) stepBack();
  });
  const toOtherTimes = () => sheet.leave({ afterwards: chooseAnotherTime });
  return (
    <PaymentSheet
      state={sheet}
      isBusy={loading}
      answer={isSlotError ? <ActionButton btnText={strings.continue2} onPress={toOtherTimes} /> : undefined}
    />
  );
}

/** Ways from the payment screen back to the choice of a time. None is taken once the screen has gone. */
function useWayBack() {
  const { payment, purchase } = usePaymentContext();
  const { heldUntil, consultant } = purchase;
  const navigation = useRootNavigation();
  const { key } = useRoute();
  const [isLeaving, setIsLeaving] = useState(false);
  useAfter(isLeaving ? LEAVING : undefined, () => {
    setIsLeaving(false);
    // What became of the payment may be known only now, and is to be read first.
    if (!payment.error && navigation.isFocused()) navigation.goBack();
  });
  return {
    stepBack: () => setIsLeaving(true),
    /** The screen below shows its times anew. A time that a consultant held was chosen on none. */
    chooseAnotherTime() {
      if (heldUntil) {
        const params = { id: consultant?.id, goToSchedulePageAndRefetch: true };
        navigation.dispatch(StackActions.replace('consultant-profile', params));
        const { appointmentId: _held, ...session } = purchase;
        return moveChoices(recognise(session as typeof purchase), navigation.getState().routes.at(-1)?.key);
      }
      const { routes } = navigation.getState();
      const below = routes[routes.findIndex((route) => route.key === key) - 1];
      if (!below) return navigation.goBack();
      const params = { ...below.params, goToSchedulePageAndRefetch: true } as ConsultantProfileParams;
      navigation.popTo(below.name as 'consultant-profile', params);
    },
  };
}

/** An empty wallet can't pay first. */
function useWalletGuard() {
  const { wallet, isWalletToggleEnabled, setIsWalletToggleEnabled } = usePaymentContext();
  const isEmpty = isWalletToggleEnabled && wallet.data === 0;
  const turnOff = useEffectEvent(() => setIsWalletToggleEnabled(false));
  useEffect(() => {
    if (isEmpty) turnOff();
  }, [isEmpty]);
}

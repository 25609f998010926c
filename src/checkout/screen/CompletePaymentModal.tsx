import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { usePaymentContext } from '@/foundation/contexts';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { locked } from '@/server/payments';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { type PaymentState } from '../payment-context';
import { moveChoices } from '../state/kept-choices';
import { recognise } from '../state/recognise';
import { PaymentPage } from './PaymentPage';

/** Milliseconds. A sheet that leads elsewhere is gone before the screen changes. */
const LEAVING = 400;

/** Ways from the payment screen back to the choice of a time. None is taken once the screen has gone. */
function useWayBack(isTold: boolean, purchase: PaymentState['purchase']) {
  const { heldUntil, consultant } = purchase;
  const navigation = useRootNavigation();
  const { key } = useRoute();
  const [isLeaving, setIsLeaving] = useState(false);
  // What became of the payment may be known only now, and is to be read first.
  const leave = useEffectEvent(() => {
    setIsLeaving(false);
    if (!isTold && navigation.isFocused()) navigation.goBack();
  });
  useEffect(() => {
    if (!isLeaving) return undefined;
    const timer = setTimeout(leave, LEAVING);
    return () => clearTimeout(timer);
  }, [isLeaving]);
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

/** The page on which the patient pays, or why a purchase didn't go through. It opens by itself for either. */
export function CompletePaymentModal({
  isSuccessInstanceAppointment,
}: {
  isSuccessInstanceAppointment: boolean;
}) {
  const payment = usePaymentContext();
  const { paymentLink, setPaymentLink, error, setError, isSlotError, showModal, setShowModal } = payment;
  const { program, selectedPackage, instantAppointmentId, checkPaid, loading } = payment;
  const { stepBack, chooseAnotherTime } = useWayBack(Boolean(error), payment.purchase);
  const outcome = useRef<Promise<boolean | undefined>>(undefined);
  const next = useRef<() => void>(undefined);

  const open = useEffectEvent(() => setShowModal(true));
  useEffect(() => {
    if (paymentLink || error) open();
  }, [paymentLink, error]);

  const leave = (isGivenUp: boolean) => {
    setShowModal(false);
    // Whoever closes the page right after paying has paid. Until that is known nobody can pay again.
    if (paymentLink && !error) outcome.current ??= locked('purchase', () => checkPaid(isGivenUp));
  };
  const close = () => leave(false);
  const finishSuccess = useEffectEvent(() => setShowModal(false));
  useEffect(() => {
    if (!isSuccessInstanceAppointment) return undefined;
    const timer = setTimeout(finishSuccess, 200);
    return () => clearTimeout(timer);
  }, [isSuccessInstanceAppointment]);
  useWalletGuard();

  const sheet = useShownSheet(showModal, close);
  const onGone = async () => {
    sheet.onCloseAnimationFinished();
    const [asked, follow] = [outcome.current, next.current];
    outcome.current = next.current = undefined;
    setPaymentLink('');
    setError('');
    if (follow) return follow();
    // The chosen time is held for the payment that was given up. Messages leave the patient here, where another way to
    // pay can be chosen.
    const isLeft = isSlotError || asked;
    if (!isLeft || (await asked) || instantAppointmentId) return;
    if (program || selectedPackage) stepBack();
  };

  const toOtherTimes = () => {
    next.current = chooseAnotherTime;
    close();
  };
  const title = error ? strings.error : paymentLink ? strings.completePayment2 : strings.paymentMethod;
  const answer = isSlotError ? (
    <ActionButton btnText={strings.continue2} onPress={toOtherTimes} />
  ) : (
    <ActionButton btnText={strings.close} onPress={close} />
  );
  return (
    <Sheet
      state={{ ...sheet, onCloseAnimationFinished: () => void onGone() }}
      title={title}
      isTall={!error}
      action={error ? answer : undefined}
    >
      {error ? (
        <View style={styles.message}>
          <SheetMessage>{error}</SheetMessage>
        </View>
      ) : paymentLink ? (
        <>
          <PaymentPage key={paymentLink} url={paymentLink} onCancel={() => leave(true)} />
          {loading ? <BusyLayer /> : null}
        </>
      ) : (
        <AppLoading />
      )}
    </Sheet>
  );
}

/** Over a page on which nothing can be done any more. */
const BusyLayer = () => (
  <View style={styles.busy}>
    <AppSpinner size={32} color="white" />
  </View>
);

/** An empty wallet can't pay first. */
function useWalletGuard() {
  const { wallet, isWalletToggleEnabled, setIsWalletToggleEnabled } = usePaymentContext();
  const isEmpty = isWalletToggleEnabled && wallet.data === 0;
  const turnOff = useEffectEvent(() => setIsWalletToggleEnabled(false));
  useEffect(() => {
    if (isEmpty) turnOff();
  }, [isEmpty]);
}

const styles = StyleSheet.create({
  message: { alignItems: 'center' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
});

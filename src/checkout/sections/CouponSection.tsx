import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import Animated, { LinearTransition, ZoomIn, ZoomOut } from 'react-native-reanimated';
import { usePaymentContext } from '../payment-context';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { asRecord } from '@/server/app-types';
import { gotNoReply, replyOf } from '@/server/failures';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { clearIcon } from '@/ui-kit/icons/marks';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { typedText } from '@/ui-kit/inputs/typed-digits';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { couponIcon, errorIcon } from '@/shared/payment-marks/icons';
import { type PaymentState } from '../payment-context';
import { FirstTimePromoCode } from './FirstTimePromoCode';

/** Purchases that take no code: it wouldn't be sent along or would be wasted, or they have a discount of their own. */
const takesNoCode = (payment: PaymentState) =>
  payment.cost === 0 ||
  (payment.selectedPackage?.numberOfAppointments ?? 1) > 1 ||
  payment.program ||
  payment.course ||
  payment.isHalvioPlus ||
  payment.isHalvioPlusDiscount ||
  payment.instantTestsDiscount ||
  payment.isInsuranceInstant ||
  payment.isInsuranceAppointment ||
  payment.purchase.organizationId ||
  payment.isZiridu ||
  typeof payment.insuranceData.insuranceCost === 'number';

/** Without a connection, or from a server that is broken, it stays unknown whether a code holds. */
function reasonOf(failure: unknown) {
  const reply = replyOf(failure);
  const { err } = asRecord(reply?.data);
  if (typeof err === 'string' && err) return err;
  if (gotNoReply(failure)) return strings.makeSureYourConnected;
  return (reply?.status ?? 0) >= 500 ? strings.someThingWentWrong : strings.invalidCouponMessage;
}

/** Milliseconds in which a second tap belongs to the first. The button that applies a code also removes it. */
const DOUBLE_TAP = 400;

/** Takes a promo code. */
export function CouponSection() {
  const payment = usePaymentContext();
  const { applyCoupon, realCoupon, formerCoupon, endedCoupon, loading } = payment;
  const colors = useColors();
  const field = useRef<TextInput>(null);
  const [text, setText] = useState(formerCoupon);
  const isHidden = takesNoCode(payment);
  const isCheckedAgain = Boolean(formerCoupon) && !isHidden;
  const [isApplying, setIsApplying] = useState(isCheckedAgain);
  const [error, setError] = useState('');
  const [toldEnd, setToldEnd] = useState('');
  if (toldEnd !== endedCoupon) {
    setToldEnd(endedCoupon);
    setError(endedCoupon && strings.couponEnded);
  }
  const pressedAt = useRef(0);
  const apply = (isAgain?: boolean) =>
    // Keyboards add a blank after a word, and copied codes bring one along.
    applyCoupon(text.trim(), isAgain)
      .catch((failure: unknown) => setError(reasonOf(failure)))
      .finally(() => setIsApplying(false));
  const applyAgain = useEffectEvent(() => {
    if (isCheckedAgain) void apply(true);
  });
  useEffect(() => applyAgain(), []);
  if (isHidden) return null;

  const type = (next: string) => {
    // Codes hold letters too, so only the digits of Arabic keyboards change.
    if (!next || next.trim()) setText(typedText(next, 'number-pad'));
  };
  const clear = () => {
    setError('');
    setText('');
    field.current?.focus();
  };
  const press = async () => {
    const isSecondTap = Date.now() - pressedAt.current < DOUBLE_TAP;
    if (!text || isApplying || loading || isSecondTap) return;
    pressedAt.current = Date.now();
    setError('');
    if (realCoupon) {
      setText('');
      return void applyCoupon(text);
    }
    setIsApplying(true);
    await apply();
  };
  const isFixed = Boolean(realCoupon || error) || isApplying;
  const label = realCoupon ? strings.delete2 : strings.apply;
  return (
    <Animated.View layout={LinearTransition} style={styles.section}>
      <Row style={styles.row}>
        <AppInput
          ref={field}
          value={text}
          placeholder={strings.enterCouponCode}
          editable={!isFixed}
          autoCapitalize="characters"
          onChangeText={type}
          onSubmitEditing={() => void press()}
          leftItem={<AppIcon icon={couponIcon} size={22} />}
          leftItemSpace={across.close}
          rightItem={
            text && !realCoupon && !isApplying ? (
              <Animated.View entering={ZoomIn.springify()} exiting={ZoomOut}>
                <AppPressableIcon
                  icon={clearIcon}
                  size={20}
                  touchableProps={{ accessibilityLabel: strings.clearCode }}
                  onPress={clear}
                />
              </Animated.View>
            ) : null
          }
          containerStyle={styles.field}
          style={[
            styles.box,
            { backgroundColor: colors.white, borderColor: error ? colors.RedBase : colors.Gray01 },
          ]}
        />
        <AnimatedScalableButton
          scale={0.9}
          aria-label={label}
          aria-busy={isApplying}
          aria-disabled={!text}
          onPress={() => void press()}
        >
          <AnimatedColorView
            state={Boolean(text)}
            colorRange={[colors.Gray01, colors.BlueBase]}
            style={styles.button}
          >
            {isApplying ? (
              <AppSpinner size={20} color="white" />
            ) : (
              <AppText look="text" strong variant={text ? 'WhiteBase' : 'GrayBase'}>
                {label}
              </AppText>
            )}
          </AnimatedColorView>
        </AnimatedScalableButton>
      </Row>
      <LiveView aria-live="polite">
        {error ? (
          <Row alignItems="center" style={styles.message}>
            <AppIcon icon={errorIcon} size={18} />
            <AppText look="note" variant="RedBase" style={styles.words}>
              {error}
            </AppText>
          </Row>
        ) : realCoupon ? (
          <AppText look="note" variant="GreenBase" style={styles.message}>
            {strings.successCouponMessage}
          </AppText>
        ) : null}
      </LiveView>
      {realCoupon ? null : <FirstTimePromoCode isInCheckout />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  section: { marginHorizontal: across.edge },
  row: { gap: across.close },
  field: { flex: 1, marginBottom: 0 },
  box: { height: tall.button, marginTop: 0, paddingVertical: 0, borderRadius: corner.box },
  button: {
    height: tall.button,
    minWidth: 88,
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
  message: { gap: across.tight, marginTop: down.close },
  words: { flex: 1 },
});

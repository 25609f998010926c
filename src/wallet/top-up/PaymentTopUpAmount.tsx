import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  FadeInUp,
  FadeOutUp,
  css,
  LinearTransition,
  useReducedMotion,
} from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { sumOf } from '@/foundation/text';
import { useColors, type ColorName } from '@/foundation/theme';
import { useAppSettings } from '@/server/account';
import { useActiveCashBack, type CashbackOffer } from '@/server/wallet';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppText } from '@/ui-kit/text/AppText';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { cardReturnIcon, blueCoinsIcon, grayCoinsIcon } from '../icons';
import { RiyalText } from '../RiyalText';
import { useTypedRiyals } from '../use-typed-riyals';
import { offered, cashbackOf, getDurationLabel } from './cashback';

interface PaymentTopUpAmountProps {
  amount: string;
  setAmount: (amount: string) => void;
  isRefused: boolean;
}

/** The amount, typed or picked. */
export function PaymentTopUpAmount({ amount, setAmount, isRefused }: PaymentTopUpAmountProps) {
  const { Gray03, RedBase } = useColors();
  const [isTouched, setIsTouched] = useState(false);
  const { read, onBlur } = useTypedRiyals(amount);
  const invalid = { 'aria-invalid': isRefused };
  return (
    <View>
      <AppInput
        {...invalid}
        label={strings.topUpAmount}
        placeholder={strings.enterTopUpAmount}
        value={amount}
        onChangeText={(text) => setAmount(read(text) ?? amount)}
        onBlur={() => {
          onBlur();
          setIsTouched(true);
        }}
        keyboardType="number-pad"
        maxLength={7}
        rightItem={<AppIcon icon={sarIcon} size={20} variant="BlackBase" variantType="fill" />}
        style={[styles.field, { borderColor: isRefused ? RedBase : Gray03 }]}
        containerStyle={styles.fieldBlock}
      />
      {isTouched ? <CashbackAlert amount={amount} /> : null}
      <PaymentAmounts selectedAmount={amount} setSelectedAmount={setAmount} />
    </View>
  );
}

/** Says how much is missing for the cashback. */
function CashbackAlert({ amount }: { amount: string }) {
  const { Blue03 } = useColors();
  const offer = useActiveCashBack().data?.data;
  if (!amount || !offer?.amount || Number(amount) >= offer.minEligibilityAmount) return null;
  const values = {
    value: String(sumOf(offer.minEligibilityAmount, -Number(amount))),
    amount: String(offer.minEligibilityAmount),
    percentage: offered(offer.minEligibilityAmount, offer),
  };
  return (
    <Animated.View
      entering={FadeInUp.duration(200)}
      exiting={FadeOutUp.duration(200)}
      style={[styles.alert, { backgroundColor: Blue03 }]}
    >
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={cardReturnIcon} size={16} />
        <RiyalText
          look="note"
          variant="BlueBase"
          template={strings.cashbackAlert}
          values={values}
          style={styles.words}
        />
      </Row>
    </Animated.View>
  );
}

interface PaymentAmountsProps {
  selectedAmount: string;
  setSelectedAmount: (amount: string) => void;
}

const PaymentAmounts = (props: PaymentAmountsProps) => (
  <Row role="radiogroup" aria-label={strings.topUpAmount} style={[styles.row, styles.chips]}>
    {['50', '100', '150', '200'].map((amount) => (
      <PaymentTopUpAmountsItem key={amount} amount={amount} {...props} />
    ))}
  </Row>
);

function PaymentTopUpAmountsItem(props: PaymentAmountsProps & { amount: string }) {
  const { amount, selectedAmount, setSelectedAmount } = props;
  const { BlueBase, Gray02, Gray03 } = useColors();
  const isSelected = amount === selectedAmount;
  const colors = isSelected
    ? { backgroundColor: BlueBase, borderColor: BlueBase }
    : { backgroundColor: Gray02, borderColor: Gray03 };
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      activeOpacity={0.7}
      hitSlop={6}
      onPress={() => setSelectedAmount(amount)}
      style={[styles.chip, colors]}
    >
      <Amount look="note" variant={isSelected ? 'WhiteBase' : 'BlackBase'}>
        {amount}
      </Amount>
    </Touchable>
  );
}

/** What the top-up adds to the wallet. `amount` is the text as it was typed. */
export function WalletPaymentDetails({ amount }: { amount: string }) {
  const offer = useActiveCashBack().data?.data;
  const settings = useAppSettings().data;
  const still = useReducedMotion();
  const cashback = cashbackOf(Number(amount), offer);
  const total = amount ? sumOf(Number(amount), cashback ?? 0) : 0;
  return (
    <>
      <Animated.View layout={still ? undefined : LinearTransition}>
        <VariantView borderVariant="Gray03" style={styles.box}>
          <Line label={strings.amount2} value={amount} />
          {cashback === undefined ? null : (
            <Line label={strings.cashback2} value={cashback} picture={<CashbackPicture />} isRuled />
          )}
          <Line label={strings.total2} value={total} valueVariant="BlueBase" isRuled />
        </VariantView>
      </Animated.View>
      {offer && cashback !== undefined && settings?.appWalletDepositExpirationMS ? (
        <CashbackHint amount={Number(amount)} offer={offer} />
      ) : null}
    </>
  );
}

interface LineProps {
  label: string;
  value: string | number;
  valueVariant?: ColorName;
  picture?: ReactNode;
  isRuled?: boolean;
}

const Line = ({ label, value, valueVariant = 'BlackBase', picture, isRuled }: LineProps) => (
  <Row
    {...readAsOne}
    alignItems="center"
    borderVariant="Gray03"
    style={[styles.line, isRuled && styles.ruled]}
  >
    <AppText look="text" variant="GrayBase">
      {label}
    </AppText>
    {picture}
    <View style={styles.gap} />
    {value === '' ? null : (
      <Amount look="text" variant={valueVariant}>
        {value}
      </Amount>
    )}
  </Row>
);

/** Coins that hop into the wallet. */
function CashbackPicture() {
  const still = useReducedMotion();
  return (
    <Animated.View aria-hidden style={still ? null : hopping.coins}>
      <AppIcon icon={blueCoinsIcon} size={24} />
    </Animated.View>
  );
}

function CashbackHint({ amount, offer }: { amount: number; offer: CashbackOffer }) {
  const rtl = useRtl();
  const { Gray03 } = useColors();
  const durationLabel = getDurationLabel(offer.lifetimeExpirationMS / 1000, rtl);
  return (
    <Row alignItems="center" style={[styles.hint, { backgroundColor: Gray03 }]}>
      <AppIcon icon={grayCoinsIcon} size={20} />
      <RiyalText
        look="note"
        variant="Black02"
        template={durationLabel ? strings.cashbackHint : strings.cashbackHintWithoutEnd}
        values={{ percentage: offered(amount, offer), durationLabel }}
        style={styles.words}
      />
    </Row>
  );
}

const hopping = css.create({
  coins: {
    animationName: css.keyframes({
      '0%': { transform: [{ translateY: 0 }] },
      '10%': { transform: [{ translateY: -4 }] },
      '20%': { transform: [{ translateY: 0 }] },
      '100%': { transform: [{ translateY: 0 }] },
    }),
    animationDuration: '2.4s',
    animationTimingFunction: 'ease-in-out',
    animationIterationCount: 'infinite',
  },
});

const styles = StyleSheet.create({
  fieldBlock: { marginBottom: 0 },
  field: { fontWeight: '500' },
  alert: { marginTop: down.close, borderRadius: corner.box, padding: across.near },
  row: { gap: across.close },
  words: { flex: 1 },
  chips: { marginTop: down.close },
  chip: {
    height: tall.chip,
    paddingHorizontal: across.edge,
    borderWidth: 1,
    borderRadius: corner.round,
    justifyContent: 'center',
  },
  box: { borderWidth: 1, borderRadius: corner.box, paddingHorizontal: across.edge },
  line: { minHeight: tall.row, gap: across.close },
  ruled: { borderTopWidth: 1 },
  gap: { flex: 1 },
  hint: { gap: across.close, borderRadius: corner.box, padding: across.near },
});

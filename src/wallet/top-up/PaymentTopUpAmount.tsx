import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { sumOf } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { useActiveCashBack } from '@/server/wallet';
import { Amount } from '@/shared/price/Amount';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { cardReturnIcon } from '../icons';
import { RiyalText } from '../RiyalText';
import { useTypedRiyals } from '../use-typed-riyals';
import { offered } from './cashback';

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

/** How much is missing for the cashback. */
function CashbackAlert({ amount }: { amount: string }) {
  const { Blue03 } = useColors();
  const offer = useActiveCashBack().data?.data;
  if (!amount || !offer?.amount || Number(amount) >= offer.minEligibilityAmount) return null;
  const values = {
    value: String(sumOf(offer.minEligibilityAmount, -Number(amount))),
    amount: String(offer.minEligibilityAmount),
    percentage: offered(offer),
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
});

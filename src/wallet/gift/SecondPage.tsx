import { useState, useRef } from 'react';
import { StyleSheet, View, Pressable, TextInput, type TextStyle } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, down, corner, TOUCH } from '@/foundation/look';
import { fontSize, width, height } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { PaymentNews } from '@/shared/payment/PaymentNews';
import { ErrorLine } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { sarIcon } from '@/ui-kit/icons/money';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { AppText } from '@/ui-kit/text/AppText';
import { letters } from '@/ui-kit/text/fonts';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useTypedRiyals } from '../use-typed-riyals';
import { GiftPageLayout } from './GiftPageLayout';
import { GiftSummary } from './GiftSummary';
import { type GiftPayment } from './use-gift-payment';
import { type GiftForm } from './use-gift-form';

const MOST = 2000;
const PRESETS = ['50', '100', '150', '200', '250'];

interface SecondPageProps {
  form: GiftForm;
  gifts: GiftPayment;
}

/** Asks how much the gift is, and shows what the friend will read. */
export function SecondPage({ form, gifts }: SecondPageProps) {
  const { amount, setAmount, hideName, setHideName, receiverData } = form;
  const { isBusy, isBankAsked } = gifts.payment;
  const colors = useColors();
  const [isWrong, setIsWrong] = useState(false);
  const { read, onBlur } = useTypedRiyals(amount);
  const hasAmount = Number(amount) >= 1;

  const change = (text: string) => {
    const next = read(text);
    const isRefused = next === undefined || Number(next) > MOST;
    setIsWrong(isRefused);
    if (isRefused) vibrate();
    else setAmount(next);
  };
  const choose = (preset: string) => {
    setIsWrong(false);
    setAmount(preset);
  };
  const goOn = () => {
    vibrate();
    // What was refused while typing no longer counts: the field holds an amount that can be sent.
    setIsWrong(!hasAmount);
    if (!hasAmount) return;
    report(giftEvents.amountChosen, { amount });
    gifts.start({ receiverData, hideName });
  };

  return (
    <GiftPageLayout
      action={
        <>
          <PaymentNews isRunning={isBankAsked} isBankAsked={isBankAsked} />
          <View {...hiddenFromRecordings}>{hasAmount ? <GiftSummary {...receiverData} /> : null}</View>
          <ActionButton
            btnText={strings.continue}
            isLoading={isBusy}
            {...(hasAmount ? null : { backgroundColor: colors.Gray01, textColor: colors.GrayBase })}
            onPress={goOn}
          />
        </>
      }
    >
      <View>
        <AmountField amount={amount} onChangeText={change} onBlur={onBlur} isWrong={isWrong} />
        {isWrong ? (
          <ErrorLine message={hasAmount ? strings.giftErrorMessage : strings.giftErrorMessage2} />
        ) : null}
      </View>
      <Row style={styles.chips}>
        {PRESETS.map((value) => (
          <AmountChip key={value} {...{ value, amount }} onAmount={choose} />
        ))}
      </Row>
      <MessagePreview amount={amount} hideName={hideName} />
      <Row alignItems="center" justifyContent="space-between">
        <AppText look="body">{strings.hideMyName}</AppText>
        <ToggleSwitch gestureHandler isOn={hideName} onToggle={setHideName} label={strings.hideMyName} />
      </Row>
    </GiftPageLayout>
  );
}

interface AmountFieldProps {
  amount: string;
  onChangeText: (text: string) => void;
  onBlur: () => void;
  isWrong: boolean;
}

/** The amount in large figures, with the riyal sign left of it. */
function AmountField({ amount, onChangeText, onBlur, isWrong }: AmountFieldProps) {
  const rtl = useRtl();
  const colors = useColors();
  const field = useRef<TextInput>(null);
  return (
    <View style={[styles.box, { borderColor: isWrong ? colors.RedBase : colors.Gray03 }]}>
      <AppText look="note" variant="GrayBase">
        {strings.enterAmount}
      </AppText>
      <Pressable
        // As an element of its own it would hide the field from VoiceOver.
        accessible={false}
        tabIndex={-1}
        onPress={() => field.current?.focus()}
        style={[styles.row, { justifyContent: rtl ? 'flex-end' : 'flex-start' }]}
      >
        <AppIcon icon={sarIcon} size={24} variant="BlackBase" variantType="fill" />
        <TextInput
          ref={field}
          accessibilityLabel={strings.enterAmount}
          aria-invalid={isWrong}
          value={amount}
          onChangeText={onChangeText}
          onBlur={onBlur}
          placeholder="200"
          placeholderTextColor={colors.Gray01}
          keyboardType="number-pad"
          inputMode="numeric"
          returnKeyType="done"
          allowFontScaling={false}
          underlineColorAndroid="transparent"
          style={[styles.field, letters(rtl, '500'), { color: colors.BlackBase }]}
        />
      </Pressable>
    </View>
  );
}

interface AmountChipProps {
  value: string;
  amount: string;
  /** Called with "" when the chosen chip is pressed again. */
  onAmount: (amount: string) => void;
}

function AmountChip({ value, amount, onAmount }: AmountChipProps) {
  const rtl = useRtl();
  const colors = useColors();
  const isSelected = value === amount;
  const color = isSelected ? 'WhiteBase' : 'GrayBase';
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      aria-label={`${value} ${strings.ryal}`}
      activeOpacity={0.7}
      hitSlop={(TOUCH - height(34)) / 2}
      onPress={() => {
        vibrate();
        onAmount(isSelected ? '' : value);
      }}
      style={[
        styles.chip,
        { paddingHorizontal: width(rtl ? 10 : 12) },
        { backgroundColor: isSelected ? colors.BlueBase : colors.Gray02 },
      ]}
    >
      <AppIcon icon={sarIcon} size={13} variant={color} variantType="fill" />
      <AppText look="note" strong={isSelected} variant={color}>
        {value}
      </AppText>
    </Touchable>
  );
}

/** What the friend will read. */
function MessagePreview({ amount, hideName }: { amount: string; hideName: boolean }) {
  const name = useAppSelector(({ auth }) => auth.user?.user?.name);
  const sender = (
    <AppText key="name" look="text" strong variant="BlueBase">
      {`"${name}" `}
    </AppText>
  );
  return (
    <View style={styles.preview}>
      <AppText look="text" strong>
        {strings.previewMessage}
      </AppText>
      <AppText look="text" variant="GrayBase">
        {strings.formatString(strings.previewMessage1, { amount: amount || '…' })}
        {name && !hideName ? strings.formatString(strings.previewMessage2, { name: sender }) : null}
        {strings.previewMessage3}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexWrap: 'wrap', justifyContent: 'center', columnGap: across.close, rowGap: down.near },
  box: {
    gap: down.tight,
    borderWidth: 1,
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: across.close },
  field: {
    minWidth: width(24),
    paddingVertical: 0,
    fontSize: fontSize(28),
    textAlign: 'left',
    outlineStyle: 'none' as 'solid',
    // Phones do this by themselves.
    fieldSizing: 'content',
  } as TextStyle,
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: width(3),
    minWidth: width(62),
    height: height(34),
    borderRadius: corner.round,
  },
  preview: { gap: down.tight },
});

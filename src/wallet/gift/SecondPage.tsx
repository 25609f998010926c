import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentNews } from '@/checkout';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ErrorLine } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { AmountChip } from './AmountChip';
import { AmountField } from './AmountField';
import { useTypedRiyals } from '../use-typed-riyals';
import { GiftPageLayout } from './GiftPageLayout';
import { GiftSummary } from './GiftSummary';
import { MessagePreview } from './MessagePreview';
import { type GiftPayment } from './payment/use-gift-payment';
import { type GiftForm } from './use-gift-form';

const MOST = 2000;
const PRESETS = ['50', '100', '150', '200', '250'];

interface SecondPageProps {
  form: GiftForm;
  payment: GiftPayment;
}

/** How much the gift is, and what the friend will read. */
export function SecondPage({ form, payment }: SecondPageProps) {
  const { amount, setAmount, hideName, setHideName, receiverData } = form;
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
    if (!hasAmount) return setIsWrong(true);
    report(giftEvents.amountChosen, { amount });
    payment.start({ receiverData, hideName });
  };

  return (
    <GiftPageLayout
      action={
        <>
          <PaymentNews isRunning={payment.isAsking} isBankAsked={payment.isAsking} />
          <View {...hiddenFromRecordings}>{hasAmount ? <GiftSummary {...receiverData} /> : null}</View>
          <ActionButton
            btnText={strings.continue}
            isLoading={payment.isBusy}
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

const styles = StyleSheet.create({
  chips: { flexWrap: 'wrap', justifyContent: 'center', columnGap: across.close, rowGap: down.near },
});

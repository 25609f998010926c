import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';

const LONG = 8000;

/** Whether a payment is on its way for so long that the patient begins to wonder. */
function useTakesLong(isRunning: boolean) {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setTimeout(() => setIsLong(true), LONG);
    return () => {
      clearTimeout(timer);
      setIsLong(false);
    };
  }, [isRunning]);
  return isLong;
}

interface PaymentNewsProps {
  isRunning: boolean;
  /** The payment has been made or its page closed, and the bank's word is still to come. */
  isBankAsked: boolean;
  /** The total isn't the one for which the patient pressed. */
  isTotalNew?: boolean;
}

/** Stands above the pay button while the patient has to wait, or to press again. */
export function PaymentNews({ isRunning, isBankAsked, isTotalNew }: PaymentNewsProps) {
  const takesLong = useTakesLong(isRunning);
  const textOf = () => {
    if (takesLong) return strings.takesLong;
    if (isBankAsked) return strings.askingBank;
    return isTotalNew && !isRunning ? strings.totalChanged : '';
  };
  const text = textOf();
  return (
    <View aria-live="polite">
      {text ? (
        <AppText look="text" textAlign="center" style={styles.news}>
          {text}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ news: { marginBottom: down.close } });

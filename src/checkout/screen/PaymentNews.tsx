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
}

/** Stands above the pay button while the patient has to wait. */
export function PaymentNews({ isRunning, isBankAsked }: PaymentNewsProps) {
  const takesLong = useTakesLong(isRunning);
  return (
    <View aria-live="polite">
      {isBankAsked || takesLong ? (
        <AppText look="text" textAlign="center" style={styles.news}>
          {takesLong ? strings.takesLong : strings.askingBank}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ news: { marginBottom: down.close } });

import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { internationalNumber } from '@/sign-in/login/national-number';
import { ErrorLine } from '@/sign-in/pager/ErrorLine';
import { useFocusWhenActive } from '@/sign-in/pager/use-focus-when-active';
import { type PagerData } from '@/sign-in/pager/use-pager-data';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { CodeBoxes } from './CodeBoxes';
import { SentTo } from './SentTo';
import { Timer } from './Timer';
import { type useCodeCheck } from './use-code-check';
import { useNewCode } from './use-new-code';

interface VerifyNumberContainerProps {
  pager: PagerData;
  check: ReturnType<typeof useCodeCheck>;
  /** The page is in view. */
  show: boolean;
  updateMode: boolean;
  onPrev: () => void;
}

/** The code, and everything that helps when it doesn't arrive. */
export function VerifyNumberContainer(props: VerifyNumberContainerProps) {
  const { pager, show } = props;
  const { otpCode, changeCode, error, setError, isLoading: isChecking, giveUp } = props.check;
  const field = useRef<TextInput>(null);
  const { handleResndCode, changeVerificationMethod, isLoading } = useNewCode(pager, {
    updateMode: props.updateMode,
    onRequest: () => {
      giveUp();
      changeCode('');
      setError('');
    },
    showError: setError,
  });
  // Also after a code was refused or another one was sent, the boxes wait for the next.
  useFocusWhenActive(field, show && !isLoading && !isChecking);
  useEffect(() => {
    const hidden = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hidden.remove();
  }, []);

  return (
    <View>
      <View style={styles.boxes}>
        {isLoading ? (
          <AppSpinner size={48} />
        ) : (
          <CodeBoxes ref={field} code={otpCode} onChange={changeCode} hasError={Boolean(error)} />
        )}
      </View>
      {error ? <ErrorLine message={error} /> : null}
      <SentTo number={internationalNumber(pager.mobile, pager.SelectedCountryCode)} onPrev={props.onPrev} />
      {pager.timerStartTime && !isLoading ? (
        <Timer
          timerStartTime={pager.timerStartTime}
          isWhatsapp={pager.isWhatsapp}
          handleResndCode={handleResndCode}
          changeVerificationMethod={changeVerificationMethod}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { height: height(64), justifyContent: 'center' },
});

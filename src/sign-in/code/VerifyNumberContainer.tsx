/*
 * Brings together the typed code, the request for another code and the focus of the field. The
 * code and its error live in `check`, which the page passes in, while `useNewCode` supplies the
 * two ways to ask again. During such a request a spinner replaces the boxes and the timer is
 * hidden. Failed checks and failed requests share one error line.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { internationalNumber } from '@/sign-in/login/national-number';
import { ErrorLine } from '@/sign-in/pager/ErrorLine';
import { useFocusWhenActive } from '@/sign-in/pager/use-focus-when-active';
import { type PagerData } from '@/sign-in/pager/use-pager-data';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { CodeBoxes } from './CodeBoxes';
import { Timer } from './Timer';
import { type useCodeCheck } from './use-code-check';
import { useNewCode } from './use-new-code';

interface VerifyNumberContainerProps {
  pager: PagerData;
  /**
   * The page calls the hook and passes its result in. A second call here would hold a code and an
   * error of its own, apart from the page's.
   */
  check: ReturnType<typeof useCodeCheck>;
  /** The page is in view. */
  show: boolean;
  updateMode: boolean;
  onPrev: () => void;
}

/** The code, and everything that helps when it doesn't arrive. */
export function VerifyNumberContainer(props: VerifyNumberContainerProps) {
  const { pager, show } = props;
  // `isChecking` is about the code that was typed, and `isLoading` below about asking for another.
  // Only the second takes the boxes away; both hold back the focus.
  const { otpCode, changeCode, error, setError, isLoading: isChecking, giveUp } = props.check;
  const field = useRef<TextInput>(null);
  const { handleResndCode, changeVerificationMethod, isLoading } = useNewCode(pager, {
    updateMode: props.updateMode,
    // A new request makes the old attempt worthless, so the check is given up and the digits and
    // message are reset together.
    onRequest: () => {
      giveUp();
      changeCode('');
      setError('');
    },
    showError: setError,
  });
  // Also after a code was refused or another one was sent, the boxes wait for the next.
  useFocusWhenActive(field, show && !isLoading && !isChecking);
  // When the keyboard is hidden, as by the back button on Android, the field can stay focused, and
  // focusing it again would not bring the keyboard back. The blur makes the next focus count and
  // also removes the drawn cursor.
  useEffect(() => {
    // The ref is read at the time of the event, so one listener serves boxes that come and go. It
    // is null while the spinner stands in for them.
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

/** Where the code went, and the way back when that is the wrong number. */
function SentTo({ number, onPrev }: { number: string; onPrev: () => void }) {
  // Needed for the full stop alone. The number arrives ready to show.
  const rtl = useRtl();
  return (
    <Row style={styles.line}>
      <AppText look="text" variant="fontGrey" style={styles.text}>
        {strings.EnterCodeSentToNumber} {strings.yourNumber2}
      </AppText>
      {/* A line that is too long breaks before the number, which stays beside its link. */}
      <Row style={styles.number}>
        <AppText look="text" variant="fontGrey" style={styles.text}>
          <AppText look="text" strong>
            {number}
          </AppText>
          {/* The mark keeps the full stop behind the number in Arabic. */}
          {rtl ? '.\u200f' : '.'}
        </AppText>
        <Touchable activeOpacity={0.6} hitSlop={12} onPress={onPrev}>
          <AppText look="text" strong variant="BlueBase" style={styles.text}>
            {strings.Edit}
          </AppText>
        </Touchable>
      </Row>
    </Row>
  );
}

/**
 * `boxes` has the same height as a single box, so the page doesn't jump when the smaller spinner
 * takes their place.
 */
const styles = StyleSheet.create({
  boxes: { height: height(64), justifyContent: 'center' },
  line: { flexWrap: 'wrap', columnGap: across.tight, marginTop: down.apart, marginBottom: down.close },
  number: { gap: width(6) },
  text: { lineHeight: height(24) },
});

/*
 * Runs the code page: the patient types the code, confirms it, or asks for another. `useCodeCheck`
 * is called once at the top, and its result feeds both the confirm button and the boxes. A request
 * for another code goes through `useNewCode`, which clears the old attempt, hides the boxes for a
 * while and restarts the countdown on success. Sign-in and a change of number share the page, and
 * `updateMode` decides which requests are sent.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { presentSupport } from '@/foundation/support-messenger';
import { isIos } from '@/platform/device';
import { useChangeVerifyMethod, useResendCodeAPI, useUpdatePhoneRquest } from '@/server/account';
import { errorText } from '@/server/failures';
import { PageLayout } from '@/sign-in/pager/PageLayout';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { internationalNumber } from '../login/national-number';
import { ErrorLine } from '../pager/ErrorLine';
import { type PagerData } from '../pager/OnBoardingModalsContent';
import { useBusy } from '../pager/use-busy';
import { useFocusWhenActive } from '../pager/use-focus-when-active';
import { CODE_LENGTH, CodeBoxes } from './CodeBoxes';
import { Timer } from './Timer';
import { useCodeCheck } from './use-code-check';

interface VerifyNumberModalProps extends PagerData {
  isActive?: boolean;
  /**
   * True sends new codes through the request for a changed number, false through those of the
   * sign-in.
   */
  updateMode: boolean;
  onNext: () => void;
  onPrev: () => void;
}

/** The second page: checks the one-time code. */
export function VerifyNumberModal(props: VerifyNumberModalProps) {
  // Whatever is not named here is the pager's shared data, and goes on as one object to the check
  // and the container.
  const { isActive = true, updateMode, onNext, onPrev, ...pager } = props;
  const check = useCodeCheck(pager, { isActive, updateMode, onNext });
  const { otpCode, isLoading, handleVerifyCode } = check;

  const session = useAppSelector((state) => state.auth.user);
  // Runs on mount and whenever the session object changes. Without a session nothing is reported.
  useEffect(() => {
    if (session) report(signInEvents.codePageOpenedByPatient);
  }, [session]);

  // Confirming needs a full code: with `CODE_LENGTH` at 4, three digits leave the button disabled
  // and four enable it.
  const footer = (
    <Row justifyContent="space-between">
      <ActionButton
        kind="secondary"
        btnText={strings.customerSupport}
        onPress={() => void presentSupport()}
        btnStyle={styles.button}
      />
      <ActionButton
        btnText={strings.confirm}
        loadingBtnText={strings.confirming}
        enabled={otpCode.length === CODE_LENGTH}
        isLoading={isLoading}
        onPress={() => void handleVerifyCode(otpCode)}
        btnStyle={styles.button}
      />
    </Row>
  );
  return (
    <PageLayout footer={footer}>
      <VerifyNumberContainer
        pager={pager}
        check={check}
        show={isActive}
        updateMode={updateMode}
        onPrev={onPrev}
      />
    </PageLayout>
  );
}

interface VerifyNumberContainerProps {
  pager: PagerData;
  check: ReturnType<typeof useCodeCheck>;
  /** The page is in view. */
  show: boolean;
  updateMode: boolean;
  onPrev: () => void;
}

/** The boxes for the code, and everything that helps if it doesn't arrive. */
function VerifyNumberContainer(props: VerifyNumberContainerProps) {
  const { pager, show } = props;
  const { otpCode, changeCode, error, setError, isLoading: isChecking, giveUp } = props.check;
  const field = useRef<TextInput>(null);
  // While `isLoading` is true the boxes are unmounted and the timer is hidden, so neither link can
  // be pressed again.
  const { handleResndCode, changeVerificationMethod, isLoading } = useNewCode(pager, {
    updateMode: props.updateMode,
    // Runs only for a request that really starts, so a press that is ignored leaves the typed
    // digits alone.
    onRequest: () => {
      giveUp();
      changeCode('');
      setError('');
    },
    showError: setError,
  });
  // The boxes also wait for the next code after one was refused, or another one was sent.
  useFocusWhenActive(field, show && !isLoading && !isChecking);
  // Without the blur the field could keep its focus after the keyboard is gone, and later calls to
  // focus it would do nothing visible.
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

/** Says where the code was sent, and leads back if the number is wrong. */
function SentTo({ number, onPrev }: { number: string; onPrev: () => void }) {
  // The link's `hitSlop` of 12 widens the area that takes taps without moving the text.
  const rtl = useRtl();
  return (
    <Row style={styles.line}>
      <AppText look="text" variant="fontGrey" style={styles.text}>
        {strings.EnterCodeSentToNumber} {strings.yourNumber2}
      </AppText>
      {/* If the line is too long it breaks before the number, which stays beside its link. */}
      <Row style={styles.number}>
        <AppText look="text" variant="fontGrey" style={styles.text}>
          <AppText look="text" strong>
            {number}
          </AppText>
          {/* In Arabic this mark keeps the full stop behind the number. */}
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

/** Milliseconds. The new code can come before the server's reply, so the boxes don't wait longer. */
const BOXES_BACK_AFTER = 10_000;

interface NewCode {
  updateMode: boolean;
  /** Called when a new code is asked for. What was typed and shown before is removed then. */
  onRequest: () => void;
  /**
   * Shares the error line with the code check, so the later message replaces the earlier one.
   */
  showError: (message: string) => void;
}

/** Asks for another code, on the same channel or on the other one. */
function useNewCode(pager: PagerData, { updateMode, onRequest, showError }: NewCode) {
  const { mobile, SelectedCountryCode: countryCode, isWhatsapp } = pager;
  const { mutate: resend } = useResendCodeAPI();
  const { mutate: changeMethod } = useChangeVerifyMethod();
  const { mutate: sendForUpdate } = useUpdatePhoneRquest();
  // One busy state covers resending and changing the channel, so the two can't be told apart by
  // `isLoading`.
  const { isBusy, begin, end } = useBusy();
  const number = { mobile, countryCode };

  // Opens a request and returns the function that closes it. If `begin` gives nothing, neither
  // does this, and both callers stop before anything is cleared or sent.
  const start = () => {
    const counts = begin();
    if (!counts) return undefined;
    // Both the reply and the timeout call this. Say one request starts at 0 s and is answered at 2
    // s, and another starts at 5 s: the first timeout fires at 10 s, and without `counts` it would
    // end the second wait after only 5 s.
    const settle = () => counts() && end();
    // Ends only the wait. The request goes on, and its reply can still restart the countdown or
    // show an error.
    setTimeout(settle, BOXES_BACK_AFTER);
    onRequest();
    return settle;
  };
  // The callbacks that all requests share; `onSent` adds what differs between them.
  const outcome = (settle: () => void, onSent: () => void) => ({
    onSuccess: () => {
      // The pause counts from the successful reply, not from the press. A failure leaves the
      // former start time, so it costs the patient no new pause.
      pager.setTimerStartTime(Date.now());
      onSent();
    },
    onError: (failure: Error) => showError(errorText(failure)),
    onSettled: settle,
  });

  // Asks again on the channel in use. For a changed number the channel is sent along; at sign-in
  // only the number is, and only there is the repeat reported.
  const handleResndCode = () => {
    const settle = start();
    if (!settle) return;
    if (updateMode) {
      sendForUpdate(
        { ...number, sendViaWhatsApp: isWhatsapp, isAndroid: !isIos },
        outcome(settle, () => {}),
      );
    } else {
      resend(
        number,
        outcome(settle, () => report(signInEvents.codeSentAgain, number)),
      );
    }
  };

  const changeVerificationMethod = () => {
    const settle = start();
    if (!settle) return;
    // Fixed at the press, so the request and the later switch use the same value even if the page
    // renders in between.
    const sendViaWhatsApp = !isWhatsapp;
    // The channel switches only once the server has accepted. After a failure the page still names
    // the one that was used before.
    const changed = outcome(settle, () => pager.setIsWhatsapp(sendViaWhatsApp));
    if (updateMode) sendForUpdate({ ...number, sendViaWhatsApp, isAndroid: !isIos }, changed);
    else changeMethod({ ...number, sendViaWhatsApp }, changed);
  };

  // True until the reply or for ten seconds, whichever is shorter.
  return { handleResndCode, changeVerificationMethod, isLoading: isBusy };
}

/**
 * Two buttons of 48% leave 4% of the row, which `space-between` puts in the middle.
 */
const styles = StyleSheet.create({
  button: { width: '48%' },
  boxes: { height: height(64), justifyContent: 'center' },
  line: { flexWrap: 'wrap', columnGap: across.tight, marginTop: down.apart, marginBottom: down.close },
  number: { gap: width(6) },
  text: { lineHeight: height(24) },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down, TOUCH } from '@/foundation/look';
import { useSecondsLeft } from '@/foundation/seconds-left';
import { strings } from '@/foundation/strings';
import { presentSupport } from '@/foundation/support-messenger';
import { getDurationLabel } from '@/foundation/text/duration-label';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { EntryPage, type EntryProps } from './EntryPage';

/** Seconds until a new code can be asked for. */
const PAUSE = 121;

interface ValidationEmailCodeProps extends EntryProps {
  /** Where the code went. */
  currentEmail: string;
  /** Leads back to where the address can be changed. */
  onEdit: () => void;
  /** The code may be used up already, so that the patient needn't wait for a new one. */
  isInDoubt: boolean;
  onResend: () => void;
  resendLoading: boolean;
}

/** Asks for the code that was sent to the work address. */
export function ValidationEmailCode(props: ValidationEmailCodeProps) {
  const { currentEmail, onEdit, isInDoubt, onResend, resendLoading, ...entry } = props;
  const [text, setText] = useState('');
  const [start, setStart] = useState(() => Date.now());
  const left = useSecondsLeft(start, PAUSE);
  const seconds = isInDoubt ? 0 : left;
  const resend = () => {
    if (resendLoading) return;
    setStart(Date.now());
    onResend();
  };
  return (
    <EntryPage
      {...entry}
      {...{ text, setText }}
      heading={
        <View>
          <AppText look="text">{strings.enterEmailCode}</AppText>
          <Row alignItems="center" style={styles.address}>
            <AppText {...hiddenFromRecordings} look="text" strong style={styles.email}>
              {currentEmail}
            </AppText>
            <Touchable activeOpacity={0.6} hitSlop={12} onPress={onEdit}>
              <AppText look="text" strong variant="BlueBase">
                {strings.Edit}
              </AppText>
            </Touchable>
          </Row>
        </View>
      }
      label={strings.emaiVerifyCode}
      placeholder={strings.enterEmailCode2}
      autoComplete="one-time-code"
      maxLength={20}
      otherButton={
        <ActionButton
          kind="secondary"
          btnText={strings.customerSupport}
          onPress={() => void presentSupport()}
          btnStyle={styles.button}
        />
      }
    >
      <Touchable disabled={seconds > 0} activeOpacity={0.6} onPress={resend} style={styles.resend}>
        <AppText look="text" strong={!seconds} textAlign="center" variant={seconds ? 'Black02' : 'BlueBase'}>
          {seconds ? `${strings.youcanSendAfter} ${getDurationLabel(seconds)}` : strings.resend}
        </AppText>
      </Touchable>
    </EntryPage>
  );
}

const styles = StyleSheet.create({
  address: { flexWrap: 'wrap', columnGap: across.near, marginTop: down.tight },
  /** A long address wraps in place of leaving the page. */
  email: { maxWidth: '100%' },
  button: { flex: 1 },
  resend: { minHeight: TOUCH, justifyContent: 'center', alignSelf: 'center' },
});

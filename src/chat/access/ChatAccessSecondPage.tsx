import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, type TextInput, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useVerifyCode } from '@/server/account';
import { writeErrorText } from '@/server/failures';
import { checkErrorText, CODE_LENGTH, CodeBoxes, ErrorLine, Timer, useFocusWhenActive } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { lockInBubbleIcon } from './icons';
import { useConsentCode } from './use-consent-code';

interface ChatAccessSecondPageProps {
  ticketId: string;
  /** The page that the pager shows. */
  page: number;
  isWhatsapp: boolean;
  setIsWhatsapp: (isWhatsapp: boolean) => void;
  /** When the last code was sent. */
  timerStartTime: number | undefined;
  /** Another one is on its way. */
  onSent: () => void;
  /** The consent is on its way. */
  onAnswered: () => void;
  onSuccess: () => void;
  onFailed: () => void;
}

/** The code is the patient's signature under the consent. */
export function ChatAccessSecondPage(props: ChatAccessSecondPageProps) {
  const { ticketId, page, isWhatsapp, setIsWhatsapp, onSent, onAnswered, onSuccess, onFailed } = props;
  const isActive = page === 1;
  const field = useRef<TextInput>(null);
  const [otp, setOtp] = useState('');
  const check = useVerifyCode();
  const code = useConsentCode(ticketId);
  const problem = useSheet<string>();
  const isComplete = otp.length === CODE_LENGTH;
  const isRefused = check.isError && isComplete;

  useFocusWhenActive(field, isActive && !check.isLoading && !problem.visible);

  const onConfirm = (entered: string) => {
    Keyboard.dismiss();
    if (check.isLoading) return;
    onAnswered();
    const consent = { ...code.phone, otp: entered, userType: 'patient', chatAccessRequest: true } as const;
    check.mutateAsync(consent, { onSuccess }).catch(onFailed);
  };
  const change = (entered: string) => {
    setOtp(entered);
    if (entered !== otp && entered.length === CODE_LENGTH) onConfirm(entered);
  };
  const handleResndCode = (sendViaWhatsApp: boolean) =>
    code.send(sendViaWhatsApp, {
      onSuccess: () => {
        onSent();
        setIsWhatsapp(sendViaWhatsApp);
        setOtp('');
      },
      onError: (failure) => {
        onFailed();
        problem.open(writeErrorText(failure));
      },
    });

  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.contents}>
        <VariantView variant="Blue03" style={styles.disc}>
          <AppIcon icon={lockInBubbleIcon} size={32} />
        </VariantView>
        <AppText look="text" strong textAlign="center">
          {strings.setOtp}
        </AppText>
        <View>
          <CodeBoxes ref={field} code={otp} onChange={change} hasError={isRefused} />
          {isRefused ? <ErrorLine message={checkErrorText(check.error)} /> : null}
        </View>
        {isActive ? (
          <Timer
            timerStartTime={props.timerStartTime}
            isWhatsapp={isWhatsapp}
            isLoading={code.isLoading}
            handleResndCode={() => handleResndCode(isWhatsapp)}
            changeVerificationMethod={() => handleResndCode(!isWhatsapp)}
          />
        ) : null}
        <AppText look="note" variant="GrayBase">
          {strings.chatAccessAgreeNote}
        </AppText>
      </ScrollView>
      <ActionButton
        btnText={strings.confirm}
        enabled={isComplete}
        isLoading={check.isLoading}
        onPress={() => onConfirm(otp)}
      />
      <ErrorWindow state={problem} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: across.edge, paddingBottom: down.edge },
  contents: { flexGrow: 1, paddingVertical: down.edge, gap: down.edge },
  disc: {
    width: width(72),
    height: width(72),
    borderRadius: corner.round,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
});

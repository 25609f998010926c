import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KSA_CODE } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useUpdateChatAccessRequest } from '@/server/chat';
import { writeErrorText } from '@/server/failures';
import { ChooseOtpMethodModal, internationalNumber } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blackShareIcon } from '@/ui-kit/icons/community';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useConsentCode } from './use-consent-code';

/** The choice of the channel is still sliding out. */
const AFTER_CHOICE = 300;

interface ChatAccessFirstPageProps {
  ticketId: string;
  isWhatsapp: boolean;
  setIsWhatsapp: (isWhatsapp: boolean) => void;
  /** A refusal is on its way. */
  onAnswered: () => void;
  /** The patient has refused. */
  onClose: () => void;
  /** A code is on its way. */
  onAccepted: () => void;
  onFailed: () => void;
}

export function ChatAccessFirstPage(props: ChatAccessFirstPageProps) {
  const { ticketId, isWhatsapp, setIsWhatsapp, onAnswered, onClose, onAccepted, onFailed } = props;
  const refusal = useUpdateChatAccessRequest();
  const code = useConsentCode(ticketId);
  const [isChoosing, setIsChoosing] = useState(false);
  const problem = useSheet<string>();
  const isBusy = refusal.isLoading || code.isLoading;

  const fail = (failure: unknown) => {
    onFailed();
    problem.open(writeErrorText(failure));
  };
  const onRefuse = () => {
    if (isBusy) return;
    onAnswered();
    refusal.mutateAsync({ ticketId, status: 'rejected' }, { onSuccess: onClose }).catch(fail);
  };
  const onConfirm = (sendViaWhatsApp: boolean, hasChosen = false) => {
    if (isBusy) return;
    // Saudi numbers get text messages; others may not.
    if (code.phone.countryCode !== KSA_CODE && !hasChosen) return setIsChoosing(true);
    code.send(sendViaWhatsApp, {
      onSuccess: onAccepted,
      onError: (failure) => void setTimeout(() => fail(failure), hasChosen ? AFTER_CHOICE : 0),
    });
  };

  return (
    <View style={styles.page}>
      <View style={styles.middle}>
        <VariantView variant="Blue03" style={styles.disc}>
          <AppIcon icon={blackShareIcon} size={32} variant="BlueBase" variantType="stroke" />
        </VariantView>
        <AppText look="subject" textAlign="center">
          {strings.reviewConversation}
        </AppText>
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.reviewConversationNote}
        </AppText>
      </View>
      <Row style={styles.buttons}>
        <ActionButton
          kind="secondary"
          btnText={strings.refuse}
          isLoading={refusal.isLoading}
          onPress={onRefuse}
          btnStyle={styles.button}
        />
        <ActionButton
          btnText={strings.confirm}
          isLoading={code.isLoading}
          onPress={() => onConfirm(isWhatsapp)}
          btnStyle={styles.button}
        />
      </Row>
      <ChooseOtpMethodModal
        show={isChoosing}
        setShow={setIsChoosing}
        isWhatsapp={isWhatsapp}
        setIsWhatsapp={setIsWhatsapp}
        number={internationalNumber(code.phone.mobile, code.phone.countryCode)}
        onPress={(channel) => {
          setIsChoosing(false);
          onConfirm(channel, true);
        }}
      />
      <ErrorWindow state={problem} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: across.edge, paddingBottom: down.edge },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.near },
  disc: {
    width: width(72),
    height: width(72),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: down.near,
  },
  buttons: { gap: across.edge },
  button: { flex: 1 },
});

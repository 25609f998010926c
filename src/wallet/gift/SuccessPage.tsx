import { useNavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';
import { RiyalText } from '../RiyalText';
import { type ReceiverData } from './receiver';

interface SuccessPageProps {
  receiverData: ReceiverData;
  sendAnother: () => void;
  /** The text of the button that leaves, and what it does. */
  leaveText: string;
  onLeave: () => void;
}

/** Says that the gift has arrived, with the amount and the receiver. */
export function SuccessPage({ receiverData, sendAnother, leaveText, onLeave }: SuccessPageProps) {
  const { amount, countryCode, mobileNumber } = receiverData;
  const friend = countryCode && mobileNumber ? `${countryCode}${mobileNumber}` : '';
  return (
    <View {...hiddenFromRecordings} style={styles.page}>
      <LiveView role="status" aria-live="polite" style={styles.middle}>
        <SuccessLottie />
        <View style={styles.texts}>
          <AppText accessibilityRole="header" look="headline" textAlign="center">
            {strings.giftSent}
          </AppText>
          <RiyalText
            look="text"
            variant="GrayBase"
            textAlign="center"
            template={strings.giftSentMessage}
            values={{ amount, friend }}
            style={styles.message}
          />
        </View>
      </LiveView>
      <Row style={styles.buttons}>
        <View style={styles.button}>
          <ActionButton kind="secondary" btnText={strings.sendAnother} onPress={sendAnother} />
        </View>
        <View style={styles.button}>
          <ActionButton btnText={leaveText} onPress={onLeave} />
        </View>
      </Row>
    </View>
  );
}

interface SuccessModalProps {
  state: SheetState<ReceiverData> & { close: (afterwards?: () => void) => void };
}

/** The success page over the screen that sends gifts. */
export function SuccessModal({ state }: SuccessModalProps) {
  const navigation = useRootNavigation();
  const isFromWallet = useNavigationState(({ routes }) => routes.some(({ name }) => name === 'walletPage'));
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  const onClose = useUnhurriedClose(state.show, state.onClose);
  return (
    <Sheet state={{ ...state, onClose }} onRequestClose={onClose} title={strings.giftSent} hidesTitle isTall>
      {(receiverData) => (
        <SuccessPage
          receiverData={receiverData}
          sendAnother={() => state.close()}
          leaveText={isFromWallet ? strings.back : strings.backToHome}
          onLeave={() => state.close(leave)}
        />
      )}
    </Sheet>
  );
}

/** Milliseconds in which a tap is still meant for what was there before. */
const HASTY = 1000;

/**
 * Closes the page that says that a gift was sent. It can open under a tap that was meant to close the bank's
 * page. If that tap closed it, the patient would miss it and send the gift again.
 */
export function useUnhurriedClose(isSaid: boolean, onClose: () => void) {
  const saidAt = useRef(0);
  useEffect(() => {
    if (isSaid) saidAt.current = Date.now();
  }, [isSaid]);
  return () => {
    if (Date.now() - saidAt.current > HASTY) onClose();
  };
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.far },
  texts: { alignItems: 'center', gap: down.edge },
  message: { maxWidth: width(300) },
  buttons: { gap: across.edge, paddingHorizontal: across.edge, paddingBottom: down.edge },
  button: { flex: 1 },
});

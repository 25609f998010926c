import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { smsVerifySvg, whatsappVerifySvg } from '@/ui-kit/icons/contact';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { ChannelCard } from './ChannelCard';

interface ChooseOtpMethodModalProps {
  show: boolean;
  setShow: (show: boolean) => void;
  /** The channel that the host holds: WhatsApp, or text messages. */
  isWhatsapp: boolean;
  setIsWhatsapp: (isWhatsapp: boolean) => void;
  /** The phone number as it is to be read. */
  number: string;
  /** Goes on with the chosen channel; the host closes the sheet. */
  onPress: (isWhatsapp: boolean) => void;
}

/** Asks how a one-time code should come. */
export function ChooseOtpMethodModal(props: ChooseOtpMethodModalProps) {
  const { show, setShow, isWhatsapp, setIsWhatsapp, number, onPress } = props;
  const sheet = useShownSheet(show, () => setShow(false));
  return (
    <Sheet
      state={sheet}
      title={strings.getVerification}
      action={<ActionButton btnText={strings.continue} onPress={() => onPress(isWhatsapp)} />}
    >
      <AppText look="body">
        {strings.chooseOtpVerification} {number}
      </AppText>
      <View accessibilityRole="radiogroup" aria-label={strings.getVerification} style={styles.cards}>
        <ChannelCard
          icon={smsVerifySvg}
          title={strings.directMessage}
          subtitle={strings.checkTextMessages}
          isSelected={!isWhatsapp}
          onPress={() => setIsWhatsapp(false)}
        />
        <ChannelCard
          icon={whatsappVerifySvg}
          title={strings.viaWhatsApp}
          subtitle={strings.checkWhatsappMessages}
          isSelected={isWhatsapp}
          onPress={() => setIsWhatsapp(true)}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ cards: { gap: down.edge, marginVertical: down.apart } });

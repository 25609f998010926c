import { StyleSheet, View } from 'react-native';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { smsVerifySvg, whatsappVerifySvg } from '@/ui-kit/icons/contact';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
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
  const [isDrawn, onGone] = useDrawn(show);
  if (!isDrawn) return null;

  const close = () => setShow(false);
  return (
    <SheetWindow onRequestClose={close}>
      <AppBottomSheet show={show} height={height(560)} onClose={close} onCloseAnimationFinished={onGone}>
        <ModalHeader title={strings.getVerification} onClose={close} />
        <View style={styles.contents}>
          <AppText size={17} style={styles.question}>
            {strings.chooseOtpVerification} {number}
          </AppText>
          <View accessibilityRole="radiogroup" style={styles.cards}>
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
          <ActionButton
            btnText={strings.continue}
            onPress={() => onPress(isWhatsapp)}
            btnStyle={styles.button}
          />
        </View>
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  contents: {
    flex: 1,
    ...phoneWidth,
    paddingHorizontal: width(16),
    paddingTop: height(24),
  },
  question: { lineHeight: height(28) },
  cards: { flex: 1, justifyContent: 'center', gap: height(16) },
  button: { height: height(56), marginBottom: height(50) },
});

/*
 * Lets the patient pick between text messages and WhatsApp, then confirm. The host owns both the
 * choice and the visibility: a tap on a card goes out through `setIsWhatsapp` and comes back as
 * `isWhatsapp`, which recolours the cards. The button then hands that same value to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { smsVerifySvg, whatsappVerifySvg } from '@/ui-kit/icons/contact';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AnimatedScalableButton } from '@/ui-kit/view/AnimatedScalableButton';
import { Row } from '@/ui-kit/view/Row';

interface ChooseOtpMethodModalProps {
  show: boolean;
  /**
   * Only ever called with false from here, when the sheet asks to be closed.
   */
  setShow: (show: boolean) => void;
  /** The channel that the host holds: WhatsApp, or text messages. */
  isWhatsapp: boolean;
  /**
   * Called at the tap, before anything is confirmed. If the sheet is closed without the button,
   * the host still holds the new choice.
   */
  setIsWhatsapp: (isWhatsapp: boolean) => void;
  /** The phone number in the form in which it is shown. */
  number: string;
  /** Called with the chosen channel. The host closes the sheet. */
  onPress: (isWhatsapp: boolean) => void;
}

/** Asks how a one-time code should come. */
export function ChooseOtpMethodModal(props: ChooseOtpMethodModalProps) {
  const { show, setShow, isWhatsapp, setIsWhatsapp, number, onPress } = props;
  // Fits the host's two props to the state object that `Sheet` takes.
  const sheet = { show, onClose: () => setShow(false) };
  // Both cards read one boolean, so exactly one is selected: with `isWhatsapp` false, the message
  // card gets true and the WhatsApp card false.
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

interface ChannelCardProps {
  icon: string;
  title: string;
  subtitle: string;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * Selection changes the fill, the border, the icon and both texts, and `aria-checked` tells it to
 * screen readers. A change to the selected look has to cover them all.
 */
function ChannelCard({ icon, title, subtitle, isSelected, onPress }: ChannelCardProps) {
  return (
    <AnimatedScalableButton
      accessibilityRole="radio"
      aria-checked={isSelected}
      aria-label={title}
      onPress={onPress}
    >
      <Row
        alignItems="center"
        variant={isSelected ? 'Blue03' : 'WhiteBase'}
        borderVariant={isSelected ? 'Blue01' : 'Gray03'}
        style={styles.card}
      >
        <AppIcon icon={icon} variant={isSelected ? 'BlueBase' : 'BlackBase'} variantType="stroke" />
        <View style={styles.texts}>
          <AppText look="text" strong variant={isSelected ? 'BlueBase' : 'BlackBase'}>
            {title}
          </AppText>
          <AppText look="note" variant={isSelected ? 'BlueBase' : 'GrayBase'}>
            {subtitle}
          </AppText>
        </View>
      </Row>
    </AnimatedScalableButton>
  );
}

/**
 * `cards` spaces the group inside the sheet, while `card` and `texts` belong to each single
 * option.
 */
const styles = StyleSheet.create({
  cards: { gap: down.edge, marginVertical: down.apart },
  card: { borderWidth: 1, borderRadius: corner.box, padding: across.edge, gap: across.near },
  texts: { flex: 1, gap: down.tight },
});

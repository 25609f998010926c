import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';
import { Row } from '@/ui-kit/view/Row';

interface Uder18AgeModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished?: () => void;
  /** The notice is about a booking. */
  appointment: boolean;
  /** Goes on to the guardian's details. */
  onPress: () => void;
}

/** Stops a booking for a minor without a guardian on record. */
export function Uder18AgeModal(props: Uder18AgeModalProps) {
  const { show, onClose, onCloseAnimationFinished, appointment, onPress } = props;
  const buttons = (
    <Row style={styles.buttons}>
      <View style={styles.button}>
        <ActionButton btnText={strings.start3} onPress={onPress} />
      </View>
      <View style={styles.button}>
        <ActionButton kind="secondary" btnText={strings.MaybeLater} onPress={onClose} />
      </View>
    </Row>
  );
  return (
    <Sheet
      state={{ show, onClose, onCloseAnimationFinished }}
      title={strings.guardianNeeded}
      action={buttons}
    >
      <View style={styles.message}>
        <SheetMessage>{appointment ? strings.under18V2 : strings.under18}</SheetMessage>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center' },
  buttons: { gap: across.near },
  button: { flex: 1 },
});

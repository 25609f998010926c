/*
 * Draws two buttons of equal width, one to put an offer off and one to go on with it. It keeps no
 * state: the caller handles both presses and may replace either label.
 */
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Row } from '@/ui-kit/view/Row';

interface OfferButtonsProps {
  onLaterPressed: () => void;
  onContinue: () => void;
  /**
   * Concerns the continue button alone; the later button is never disabled here. Left out, it
   * reaches `ActionButton` as undefined, which is not the same as false.
   */
  isReady?: boolean;
  isLoading?: boolean;
  laterLabel?: string;
  continueLabel?: string;
}

/** An offer can wait, or be taken. */
export const OfferButtons = (props: OfferButtonsProps) => (
  <Row style={styles.row}>
    <View style={styles.half}>
      <ActionButton
        kind="secondary"
        btnText={props.laterLabel ?? strings.later}
        onPress={props.onLaterPressed}
      />
    </View>
    <View style={styles.half}>
      <ActionButton
        btnText={props.continueLabel ?? strings.continue}
        enabled={props.isReady}
        isLoading={props.isLoading}
        onPress={props.onContinue}
      />
    </View>
  </Row>
);

const styles = StyleSheet.create({
  row: { ...phoneWidth, gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  half: { flex: 1 },
});

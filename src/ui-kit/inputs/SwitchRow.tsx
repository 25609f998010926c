import { StyleSheet, View } from 'react-native';
import { across, down, tall } from '@/foundation/look';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ToggleSwitch, type ToggleSwitchProps } from './ToggleSwitch';

interface SwitchRowProps extends ToggleSwitchProps {
  /** Explains what the setting does. */
  hint?: string;
}

/** A setting that is on or off, with its name beside the switch. */
export const SwitchRow = ({ hint, ...toggle }: SwitchRowProps) => (
  <Row alignItems="center" style={styles.row}>
    <View style={styles.words}>
      <AppText look="body">{toggle.label}</AppText>
      {hint ? (
        <AppText look="note" variant="Black02">
          {hint}
        </AppText>
      ) : null}
    </View>
    <ToggleSwitch {...toggle} />
  </Row>
);

const styles = StyleSheet.create({
  row: { gap: across.near, minHeight: tall.row },
  words: { flex: 1, gap: down.tight },
});

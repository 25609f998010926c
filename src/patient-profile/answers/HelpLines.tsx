import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { type HelpLine } from '@/shared/help-lines';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What may be wrong. */
export type Danger = 'violence' | 'suicide' | 'harm';

const linesFor: Record<Danger, HelpLine[]> = {
  violence: ['familySafety', 'emergencies'],
  suicide: ['emergencies', 'healthMinistry', 'mentalHealth'],
  harm: ['emergencies', 'mentalHealth'],
};

interface HelpLinesProps {
  message: string;
  danger: Danger;
}

/** Kind words for a patient who may be in danger, and whom to call. */
export const HelpLines = ({ message, danger }: HelpLinesProps) => (
  <LiveView aria-live="polite">
    <VariantView variant="Blue03" style={styles.box}>
      <AppText look="body">{message}</AppText>
      <View style={styles.lines}>
        <HelpLineRows lines={linesFor[danger]} />
      </View>
    </VariantView>
  </LiveView>
);

const styles = StyleSheet.create({
  box: { gap: down.near, padding: across.edge, borderRadius: corner.box },
  lines: { gap: down.close },
});

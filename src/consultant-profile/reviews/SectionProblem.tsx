import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface SectionProblemProps {
  /** Waits for a connection, and then goes on by itself. */
  isPaused: boolean;
  refetch: () => unknown;
}

/**
 * Stands in for a part of the profile that couldn't be loaded: one line, because several may fail at once.
 */
export const SectionProblem = ({ isPaused, refetch }: SectionProblemProps) => (
  <Row alignItems="center" justifyContent="space-between" style={styles.line}>
    <AppText look="text" variant="GrayBase" style={styles.words}>
      {isPaused ? strings.noInternet : strings.listNotLoaded}
    </AppText>
    {isPaused ? null : (
      <Touchable onPress={() => void refetch()} activeOpacity={0.7} hitSlop={across.near}>
        <AppText look="text" strong variant="BlueBase">
          {strings.tryAgain}
        </AppText>
      </Touchable>
    )}
  </Row>
);

const styles = StyleSheet.create({
  line: { paddingVertical: down.edge, gap: across.near },
  words: { flexShrink: 1 },
});

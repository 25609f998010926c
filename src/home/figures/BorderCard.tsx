/*
 * Lays two rows of two coloured segments over its parent, each segment 3 high and half as wide as
 * the row. The strip is placed absolutely, so it takes no room from its neighbours.
 */
import { StyleSheet, View } from 'react-native';
import { height } from '@/foundation/sizing';
import { VariantView } from '@/ui-kit/view/VariantView';

/**
 * The first colour of a pair is also the key of its row, and row-reverse puts it at the far end.
 */
const rows = [
  ['privacyBorderColor1', 'privacyBorderColor2'],
  ['privacyBorderColor3', 'privacyBorderColor4'],
] as const;

/** Four pale colours near the lower edge of whatever holds it. */
export const BorderCard = () => (
  <View style={styles.strip}>
    {rows.map((colors) => (
      <View key={colors[0]} style={styles.row}>
        {colors.map((color) => (
          <VariantView key={color} variant={color} style={styles.segment} />
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: height(24), left: 0, right: 0, zIndex: 1 },
  row: { flexDirection: 'row-reverse' },
  segment: { flex: 1, height: 3 },
});

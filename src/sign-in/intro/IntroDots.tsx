/*
 * Shows which of three pages is in view, as a row of dots that screen readers skip.
 */
import { StyleSheet, View } from 'react-native';
import { across } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';

/** One dot for each position, from the left. */
export function IntroDots({ activeIndex }: { activeIndex: number }) {
  const colors = useColors();
  // The active dot is twice as wide as the others. As exactly one is active for 0 to 2, the row
  // keeps its width while the mark moves. Any other index marks none.
  return (
    <View aria-hidden style={styles.row}>
      {[0, 1, 2].map((position) => (
        <View
          key={position}
          style={[
            styles.dot,
            position === activeIndex
              ? { width: width(16), backgroundColor: colors.darkBackgroundColor }
              : { backgroundColor: colors.lighterBlueBackground },
          ]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: height(40), marginBottom: height(20), pointerEvents: 'none' },
  dot: { width: width(8), height: width(8), borderRadius: width(8), marginHorizontal: across.tight },
});

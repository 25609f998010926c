/*
 * Draws one option of a radio group: a box with a round mark and a label. It holds no state: the
 * parent says whether it is chosen, and a tap only calls onPress. That leaves the parent free to
 * treat a tap on the chosen option as taking it back.
 */
import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface OrderOptionProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of two orders, with the mark of a single choice. */
export function OrderOption({ label, isChosen, onPress }: OrderOptionProps) {
  const colors = useColors();
  // The unchosen box has a border in its own background colour. It can't be seen, but the 1 px
  // stays in the layout, so nothing moves when the choice changes.
  const box = isChosen
    ? { backgroundColor: colors.Blue03, borderColor: colors.Blue01 }
    : { backgroundColor: colors.Gray02, borderColor: colors.Gray02 };
  // Unchosen, the mark is a hollow ring without a background; chosen, it is filled in the colour
  // of its border and the white dot is drawn inside.
  const mark = isChosen
    ? { backgroundColor: colors.BlueBase, borderColor: colors.BlueBase }
    : { borderColor: colors.lighterGrey };
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={label}
      activeOpacity={0.7}
      onPress={onPress}
      style={[styles.box, box]}
    >
      <Row alignItems="center" style={styles.row}>
        <View style={[styles.mark, mark]}>{isChosen ? <View style={styles.dot} /> : null}</View>
        <AppText
          size={15}
          weight={isChosen ? '500' : '400'}
          variant={isChosen ? 'BlueBase' : 'GrayBase'}
          style={styles.label}
        >
          {label}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: height(48),
    paddingHorizontal: width(12),
    borderWidth: 1,
    borderRadius: 8,
    justifyContent: 'center',
  },
  row: { gap: width(8) },
  mark: {
    width: width(18),
    height: width(18),
    borderWidth: 1.5,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: width(8), height: width(8), borderRadius: 8, backgroundColor: 'white' },
  label: { flexShrink: 1 },
});

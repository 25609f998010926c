import { StyleSheet } from 'react-native';
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { down, TOUCH } from '@/foundation/look';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface IndicatorProps {
  /** What each page is called. */
  labels: string[];
  index: number;
  onPress: (index: number) => void;
  position: SharedValue<number>;
}

/** A mark for each page. A press on it leads there, for those who don't swipe. */
export function ConsultantGuideContentsIndicator({ labels, index, onPress, position }: IndicatorProps) {
  const { bottom } = useCustomInsets();
  const card = useOngoingAppointmentHeight();
  // The screen itself stays clear of the phone's edge.
  const marginBottom = card ? card + down.edge : Math.max(down.close, height(35) - bottom);
  return (
    <Row role="tablist" aria-label={strings.guidePages} style={[styles.row, { marginBottom }]}>
      {labels.map((label, at) => (
        <Touchable
          key={at}
          accessibilityRole="tab"
          aria-label={label}
          aria-selected={at === index}
          onPress={() => onPress(at)}
          hitSlop={hitSlop}
          style={styles.place}
        >
          <ConsultantGuideContentsIndicatorItem index={at} position={position} />
        </Touchable>
      ))}
    </Row>
  );
}

interface ItemProps {
  index: number;
  position: SharedValue<number>;
}

/** Grows and shines as its page comes into view. */
function ConsultantGuideContentsIndicatorItem({ index, position }: ItemProps) {
  const { BlueBase } = useColors();
  const mark = useAnimatedStyle(() => {
    const away = Math.abs(position.get() - index);
    return {
      width: interpolate(away, [0, 1], [2 * SIDE, SIDE], 'clamp'),
      opacity: interpolate(away, [0, 1], [1, 0.2], 'clamp'),
    };
  });
  return <Animated.View style={[styles.dot, { backgroundColor: BlueBase }, mark]} />;
}

const SIDE = width(10);
const room = (TOUCH - SIDE) / 2;
const hitSlop = { top: room, bottom: room };

const styles = StyleSheet.create({
  row: { justifyContent: 'center', marginTop: height(30) },
  place: { padding: width(6) },
  dot: { height: SIDE, borderRadius: SIDE },
});

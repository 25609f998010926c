import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Touchable } from '@/ui-kit/view/Touchable';

export interface ToggleSwitchProps {
  isOn: boolean;
  /** Called with the new state. The switch changes when the host has set `isOn`. */
  onToggle: (isOn: boolean) => void;
  /** The name of the switch, for screen readers. */
  label: string;
  /** Ignores presses, for instance while the last one is being saved. */
  isDisabled?: boolean;
  /** For sheets whose contents drag them. */
  gestureHandler?: boolean;
}

export function ToggleSwitch({ isOn, onToggle, label, isDisabled, gestureHandler }: ToggleSwitchProps) {
  const { Gray02, GreenBase } = useColors();
  const way = useRtl() ? -1 : 1;
  const position = useDerivedValue(() => withTiming(isOn ? 1 : 0, { duration: 200 }), [isOn]);
  const knob = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * way * TRAVEL }] }),
    [way],
  );
  return (
    <Touchable
      gestureHandler={gestureHandler}
      accessibilityRole="switch"
      aria-checked={isOn}
      aria-label={label}
      disabled={isDisabled}
      activeOpacity={0.7}
      hitSlop={8}
      onPress={() => onToggle(!isOn)}
      style={styles.target}
    >
      <AnimatedColorView
        state={isOn}
        colorRange={[Gray02, GreenBase]}
        style={[styles.track, { alignItems: way < 0 ? 'flex-end' : 'flex-start' }]}
      >
        <Animated.View style={[styles.knob, knob]} />
      </AnimatedColorView>
    </Touchable>
  );
}

const TRACK = { width: width(51), height: height(31) };
const KNOB = height(27);
const GAP = (TRACK.height - KNOB) / 2;
const TRAVEL = TRACK.width - KNOB - 2 * GAP;

const styles = StyleSheet.create({
  target: { borderRadius: corner.round },
  track: { ...TRACK, padding: GAP, borderRadius: corner.round },
  knob: {
    width: KNOB,
    height: KNOB,
    borderRadius: corner.round,
    backgroundColor: 'white',
    boxShadow: '0 2px 6px rgba(10, 19, 38, 0.2)',
  },
});

import { useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';

interface CheckBoxProps {
  isChecked: boolean;
  /** Side in design points. */
  size?: number;
}

/** The tick box of consents and option lists. The row around it takes the taps and has the label. */
export function CheckBox(props: CheckBoxProps) {
  return <PulsingBox key={String(props.isChecked)} {...props} />;
}

function PulsingBox({ isChecked, size = 16 }: CheckBoxProps) {
  const scale = useSharedValue(1);
  const still = useReducedMotion();
  useEffect(() => {
    if (!still) scale.set(withSequence(withTiming(0.6, { duration: 75 }), withSpring(1)));
  }, [still, scale]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const side = height(size);
  return (
    <Animated.View style={pulse}>
      <SvgMarkup xml={isChecked ? checkedbox : uncheckedbox} width={side} height={side} />
    </Animated.View>
  );
}

const checkedbox =
  '<svg width="16" height="16" viewBox="0 0 16 16"><rect width="16" height="16" rx="4.5" fill="#486DF6"/><path d="M4.4 8.3l2.4 2.4 4.8-5" fill="none" stroke="#fff" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/></svg>';

const uncheckedbox =
  '<svg width="16" height="16" viewBox="0 0 16 16"><rect x=".75" y=".75" width="14.5" height="14.5" rx="3.75" fill="#fff" stroke="#A9AFBC" stroke-width="1.5"/></svg>';

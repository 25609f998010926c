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
import { checkedbox, uncheckedbox } from './check-box-drawings';

export interface CheckBoxProps {
  isChecked: boolean;
  /** Side in design points. */
  size?: number;
}

/** The tick box of consent and option lists. The row around it is what people tap, and says what it stands for. */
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

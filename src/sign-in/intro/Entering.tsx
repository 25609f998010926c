import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import Animated, { type CSSAnimationProperties, useReducedMotion } from 'react-native-reanimated';

interface EnteringProps {
  motion: CSSAnimationProperties | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Plays its animation once, when it is first drawn. Patients who asked for stillness see the end at once. */
export function Entering({ motion, style, children }: EnteringProps) {
  const still = useReducedMotion();
  return <Animated.View style={[style, still ? null : (motion as ViewStyle)]}>{children}</Animated.View>;
}

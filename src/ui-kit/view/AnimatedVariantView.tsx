import { type ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { useVariantColors, type VariantProps } from './use-variant-colors';

type AnimatedVariantViewProps = ComponentProps<typeof Animated.View> & VariantProps;

/** `VariantView` that accepts animated styles and layout transitions. */
export function AnimatedVariantView({ variant, borderVariant, style, ...rest }: AnimatedVariantViewProps) {
  const colors = useVariantColors({ variant, borderVariant });
  return <Animated.View {...rest} style={[colors, style]} />;
}

import { type ComponentProps } from 'react';
import Animated from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { useVariantColors, type VariantProps } from './use-variant-colors';

type AnimatedRowProps = ComponentProps<typeof Animated.View> & VariantProps;

/** `VariantRow` that accepts animated styles and layout transitions. */
export function AnimatedRow({ variant, borderVariant, style, ...rest }: AnimatedRowProps) {
  const rtl = useRtl();
  const colors = useVariantColors({ variant, borderVariant });
  return <Animated.View {...rest} style={[colors, { flexDirection: rtl ? 'row-reverse' : 'row' }, style]} />;
}

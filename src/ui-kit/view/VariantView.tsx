import { type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { useVariantColors, type VariantProps } from './use-variant-colors';

interface VariantViewProps extends ViewProps, VariantProps {
  ref?: Ref<View>;
}

/** A view that takes its colours by palette name. */
export function VariantView({ variant, borderVariant, style, ...rest }: VariantViewProps) {
  const colors = useVariantColors({ variant, borderVariant });
  return <View {...rest} style={[colors, style]} />;
}

import { type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { useRtl } from '@/foundation/language';
import { useVariantColors, type VariantProps } from './use-variant-colors';

export interface VariantRowProps extends ViewProps, VariantProps {
  ref?: Ref<View>;
}

/** A coloured row that runs from the reading start. */
export function VariantRow({ variant, borderVariant, style, ...rest }: VariantRowProps) {
  const rtl = useRtl();
  const colors = useVariantColors({ variant, borderVariant });
  return <View {...rest} style={[colors, { flexDirection: rtl ? 'row-reverse' : 'row' }, style]} />;
}

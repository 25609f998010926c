import { type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { useRtl } from '@/foundation/language';
import { useVariantColors, type VariantProps } from './use-variant-colors';

interface ColumnProps extends ViewProps, VariantProps {
  ref?: Ref<View>;
}

/** A column whose children stand at the reading start. */
export function Column({ variant, borderVariant, style, ...rest }: ColumnProps) {
  const rtl = useRtl();
  const colors = useVariantColors({ variant, borderVariant });
  return <View {...rest} style={[{ alignItems: rtl ? 'flex-end' : 'flex-start' }, colors, style]} />;
}

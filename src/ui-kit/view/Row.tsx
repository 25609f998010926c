import { type Ref } from 'react';
import { View, type FlexStyle, type ViewProps } from 'react-native';
import { useRtl } from '@/foundation/language';
import { useVariantColors, type VariantProps } from './use-variant-colors';

export interface RowProps extends ViewProps, VariantProps {
  /** Runs in the other direction. */
  reversed?: boolean;
  alignItems?: FlexStyle['alignItems'];
  justifyContent?: FlexStyle['justifyContent'];
  ref?: Ref<View>;
}

/** A row that begins on the side where reading does: on the right in Arabic, on the left in English. */
export function Row({
  variant,
  borderVariant,
  reversed = false,
  alignItems,
  justifyContent,
  style,
  ...rest
}: RowProps) {
  const rtl = useRtl();
  const colors = useVariantColors({ variant, borderVariant });
  const flexDirection = rtl === reversed ? 'row' : 'row-reverse';
  return <View {...rest} style={[colors, { flexDirection, alignItems, justifyContent }, style]} />;
}

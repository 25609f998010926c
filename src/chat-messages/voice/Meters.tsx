import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { type ColorName, useColors } from '@/foundation/theme';
import { PlainView } from '@/ui-kit/view/Plain';
import { barHeight } from './levels';

interface MeterLook {
  variant?: ColorName;
  /** Of each bar. */
  style?: StyleProp<ViewStyle>;
}

/** A bar as high as the sound was loud. */
export function MeterItem({ item, variant = 'BlueBase', style }: MeterLook & { item: number }) {
  const colors = useColors();
  const size = { height: height(24 * barHeight(item)), backgroundColor: colors[variant] };
  return <PlainView style={[styles.bar, size, style]} />;
}

export const MeterItems = memo(function MeterItems({ items, ...look }: MeterLook & { items: number[] }) {
  return items.map((item, index) => <MeterItem key={index} item={item} {...look} />);
});

const styles = StyleSheet.create({ bar: { width: width(2.28), borderRadius: 10 } });

/*
 * Builds the fixed sizes of the empty spaces between elements. Keys that start with gapH set a
 * height and those with gapW a width. The plain ones scale along their own axis, the PerResponsive
 * ones by the other, so gapHPerResponsiveWidth8 is width(8) high. `namedGap` accepts just these
 * keys, so renaming one fails the type check wherever the old name is passed.
 */
import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';

/**
 * Takes a size that is already scaled. The other side is a bare 1 that isn't scaled:
 * vertical(height(8)) is height(8) high and 1 wide.
 */
const vertical = (size: number) => ({ height: size, width: 1 });
/**
 * The same with the sides swapped: horizontal(width(8)) is width(8) wide and 1 high.
 */
const horizontal = (size: number) => ({ width: size, height: 1 });

/** Computed once: the scaling factors are fixed at start. */
export const styles = StyleSheet.create({
  gapH2: vertical(height(2)),
  gapH4: vertical(height(4)),
  gapH8: vertical(height(8)),
  gapH12: vertical(height(12)),
  gapH16: vertical(height(16)),
  gapH20: vertical(height(20)),
  gapH24: vertical(height(24)),
  gapH32: vertical(height(32)),
  gapH48: vertical(height(48)),
  gapH64: vertical(height(64)),

  gapHPerResponsiveWidth2: vertical(width(2)),
  gapHPerResponsiveWidth4: vertical(width(4)),
  gapHPerResponsiveWidth8: vertical(width(8)),
  gapHPerResponsiveWidth12: vertical(width(12)),
  gapHPerResponsiveWidth16: vertical(width(16)),
  gapHPerResponsiveWidth20: vertical(width(20)),
  gapHPerResponsiveWidth24: vertical(width(24)),
  gapHPerResponsiveWidth32: vertical(width(32)),
  gapHPerResponsiveWidth48: vertical(width(48)),
  gapHPerResponsiveWidth64: vertical(width(64)),

  gapW2: horizontal(width(2)),
  gapW4: horizontal(width(4)),
  gapW8: horizontal(width(8)),
  gapW12: horizontal(width(12)),
  gapW16: horizontal(width(16)),
  gapW20: horizontal(width(20)),
  gapW24: horizontal(width(24)),
  gapW32: horizontal(width(32)),
  gapW48: horizontal(width(48)),
  gapW64: horizontal(width(64)),

  gapWPerResponsiveHeight2: horizontal(height(2)),
  gapWPerResponsiveHeight4: horizontal(height(4)),
  gapWPerResponsiveHeight8: horizontal(height(8)),
  gapWPerResponsiveHeight12: horizontal(height(12)),
  gapWPerResponsiveHeight16: horizontal(height(16)),
  gapWPerResponsiveHeight20: horizontal(height(20)),
  gapWPerResponsiveHeight24: horizontal(height(24)),
  gapWPerResponsiveHeight32: horizontal(height(32)),
  gapWPerResponsiveHeight48: horizontal(height(48)),
  gapWPerResponsiveHeight64: horizontal(height(64)),
});

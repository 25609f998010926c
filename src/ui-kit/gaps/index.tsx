import { View } from 'react-native';
import { height, width } from '@/foundation/sizing';

interface GapHProps {
  /** Design points. */
  h: number;
  /** Keeps the gap in proportion to widths. */
  responsiveToWidth?: boolean;
}

/**
 * A vertical gap of any size.
 * @deprecated Nothing uses it; take `gap` in the style around.
 */
export function GapH({ h, responsiveToWidth = false }: GapHProps) {
  return <View style={{ height: responsiveToWidth ? width(h) : height(h), width: 1 }} />;
}

/**
 * A horizontal gap of any size, in design points.
 * @deprecated Nothing uses it; take `gap` in the style around.
 */
export function GapW({ w }: { w: number }) {
  return <View style={{ width: width(w), height: 1 }} />;
}

const vertical = (size: number) => () => <View style={{ height: size, width: 1 }} />;
const horizontal = (size: number) => () => <View style={{ width: size, height: 1 }} />;

/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH2 = vertical(height(2));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH4 = vertical(height(4));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH8 = vertical(height(8));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH12 = vertical(height(12));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH16 = vertical(height(16));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH20 = vertical(height(20));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH24 = vertical(height(24));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH32 = vertical(height(32));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH48 = vertical(height(48));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapH64 = vertical(height(64));

/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth2 = vertical(width(2));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth4 = vertical(width(4));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth8 = vertical(width(8));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth12 = vertical(width(12));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth16 = vertical(width(16));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth20 = vertical(width(20));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth24 = vertical(width(24));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth32 = vertical(width(32));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth48 = vertical(width(48));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapHPerResponsiveWidth64 = vertical(width(64));

/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW2 = horizontal(width(2));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW4 = horizontal(width(4));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW8 = horizontal(width(8));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW12 = horizontal(width(12));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW16 = horizontal(width(16));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW20 = horizontal(width(20));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW24 = horizontal(width(24));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW32 = horizontal(width(32));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW48 = horizontal(width(48));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapW64 = horizontal(width(64));

/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight2 = horizontal(height(2));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight4 = horizontal(height(4));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight8 = horizontal(height(8));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight12 = horizontal(height(12));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight16 = horizontal(height(16));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight20 = horizontal(height(20));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight24 = horizontal(height(24));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight32 = horizontal(height(32));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight48 = horizontal(height(48));
/** @deprecated Nothing uses it; take `gap` in the style around. */
export const GapWPerResponsiveHeight64 = horizontal(height(64));

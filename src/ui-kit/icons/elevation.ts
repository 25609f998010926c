/*
 * Builds React Native shadow styles that set `elevation` for Android beside the offset, opacity
 * and radius that iOS reads.
 */
import { type ViewStyle } from 'react-native';

const shadow = (
  shadowColor: string,
  offset: number,
  shadowOpacity: number,
  shadowRadius: number,
  elevation: number,
): ViewStyle => ({
  shadowColor,
  shadowOffset: { width: 0, height: offset },
  shadowOpacity,
  shadowRadius,
  elevation,
});

export const ElevationStyle = shadow('#000', 1, 0.18, 1, 1);
/**
 * The colour has its own alpha, 0x50 or about 0.31, which multiplies with the opacity of 0.18 to
 * about 0.06.
 */
export const ElevationStyleLight = shadow('#00000050', 1, 0.18, 0.5, 0.5);
/** @deprecated Nothing uses it; take `lift`. */
export const ElevationExtraShadowStyle = shadow('#000', 1, 0.2, 1.41, 2);
/** @deprecated Nothing uses it; take `lift`. */
export const ElevationXXShadowStyle = shadow('#000', 2, 0.23, 2.62, 4);

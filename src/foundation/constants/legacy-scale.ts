import { isIos } from '@/platform/device';
import { currentWindow, startWindow } from '@/platform/window';

/** The window at start, as numbers. New code scales with the functions of the sizing folder instead. */
export const { width, height } = startWindow;

/** @deprecated Nothing uses it; take `width` of `@/foundation/sizing`. */
export const guidelineBaseWidth = 360;
export const guidelineBaseHeight = 640;

/** @deprecated Nothing uses it; take `width` of `@/foundation/sizing`. */
export const DefaultIndicatorRightPosition = (width / 100) * -3;
/** @deprecated Nothing uses it; take `width` of `@/foundation/sizing`. */
export const IndicationSecondPosition = width - width * 1.55;

const defaultFactor = width > 360 ? 0.5 : 1.25;

/** @deprecated Nothing uses it; take `width` of `@/foundation/sizing`. */
export const scale = (length: number) => (width / guidelineBaseWidth) * length;
export const verticalScale = (length: number) => (height / guidelineBaseHeight) * length;
/**
 * Scales by only a part of the difference that `scale` makes.
 * @deprecated Nothing uses it; take `width` of `@/foundation/sizing`.
 */
export const moderateScale = (length: number, factor = defaultFactor) =>
  length + (scale(length) - length) * factor;

/** @deprecated Nothing uses it; take `useCustomInsets`. */
export function isIphoneX() {
  const live = currentWindow();
  return isIos && [live.width, live.height].some((side) => side === 812 || side === 896);
}

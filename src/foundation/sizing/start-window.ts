import { isPhoneApp } from '@/platform/device';
import { startWindow, withStatusBar } from '@/platform/window';

export const designWidth = 414;
export const designHeight = 896;

/** The sides of the window at start, short and long, whichever way the device was held. */
export const screenWidth = Math.min(startWindow.width, startWindow.height);
export const screenHeight = Math.max(startWindow.width, startWindow.height);
/** @deprecated Nothing uses it; take `height`. */
export const unifiedScreenHeight = withStatusBar(screenHeight);

const isLong = screenHeight > 1000;

/** These flags tell sizes, not makers: an Android tablet of the same size has them too. */
export const isIpad = screenWidth > 680 && isLong;
export const isMiniIpad = isIpad && screenWidth < 800;
export const isIpadAir = screenWidth > 800 && screenWidth < 950 && isLong;

/**
 * A browser window on a desk lies on its side and is never turned, so its long side is no height to come. From 480
 * points up it isn't a phone held sideways either.
 */
const isDeskWindow = !isPhoneApp && startWindow.width > startWindow.height && screenWidth >= 480;

function usableWidth() {
  if (isDeskWindow) return Math.min(480, Math.max(designWidth, screenWidth * 0.52));
  if (screenWidth < 680) return screenWidth;
  if (!isIpad) return 480;
  return screenWidth * (screenWidth > 900 ? 0.49 : 0.52);
}

function usableHeight() {
  if (isDeskWindow) return Math.min(1000, startWindow.height);
  if (screenHeight < 1000) return screenHeight;
  return isIpad ? screenHeight * 0.9 : 1000;
}

/** What layouts may use: wide screens are capped so that they keep the proportions of a phone. */
export const maxScreenWidth = usableWidth();
export const maxScreenHeight = usableHeight();

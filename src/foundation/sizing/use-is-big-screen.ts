import { statusBarHeight, useLiveWindow } from '@/platform/window';
import { designWidth } from './start-window';

/** Follows the window when it turns or is resized, unlike the sizes taken at start. */
export function useIsBigScreen() {
  const live = useLiveWindow();
  return {
    isBigScreen: live.width > 2 * designWidth,
    screenWidth: live.width,
    screenHeight: live.height,
    unifiedScreenHeight: live.height + statusBarHeight,
  };
}

import { currentWindow, useLiveWindow, withStatusBar } from '@/platform/window';
import { height } from './scale';
import { designWidth, maxScreenWidth } from './start-window';

/** Follows the window when it turns or is resized, unlike the sizes taken at start. */
export function useIsBigScreen() {
  const live = useLiveWindow();
  return {
    isBigScreen: live.width > 2 * designWidth,
    screenWidth: live.width,
    screenHeight: live.height,
    unifiedScreenHeight: withStatusBar(live.height),
  };
}

/** The height of a sheet that nearly fills the window; `offset` leaves room for the ongoing-call bar. */
export const getBigModalHeight = (offset: number) => withStatusBar(currentWindow().height) * 0.93 - offset;

/** Keeps the input of such a sheet above the keyboard. */
export const getBigModalKeyboardVerticalOffset = (offset: number) =>
  withStatusBar(currentWindow().height) - getBigModalHeight(offset) + height(25);

/** On a wide screen the contents of a sheet keep the width that they have on a phone. */
export const phoneWidth = { width: '100%', maxWidth: maxScreenWidth, alignSelf: 'center' } as const;

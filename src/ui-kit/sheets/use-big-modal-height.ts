import { getBigModalHeight } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLiveWindow } from '@/platform/window';

/** The height of a sheet that nearly fills the window. It changes when the window is turned or resized. */
export function useBigModalHeight(offset = 0) {
  'use no memo'; // The compiler doesn't see that the result depends on the window.
  useLiveWindow();
  const keyboard = useKeyboardHeight();
  // A browser's window seems smaller while the keyboard covers it. The sheet stays, its contents move.
  return getBigModalHeight(isPhoneApp ? offset : offset - keyboard);
}

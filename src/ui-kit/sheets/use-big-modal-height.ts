import { getBigModalHeight } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLiveWindow } from '@/platform/window';

/** The height of a sheet that nearly fills the window, also after the window has turned or been resized. */
export function useBigModalHeight(offset = 0) {
  'use no memo'; // The compiler doesn't see that the result depends on the window.
  useLiveWindow();
  const keyboard = useKeyboardHeight();
  // A browser's window counts as smaller while its keyboard covers it. The sheet keeps its place, its contents move.
  return getBigModalHeight(isPhoneApp ? offset : offset - keyboard);
}

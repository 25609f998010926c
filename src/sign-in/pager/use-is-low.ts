import { height } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLiveWindow } from '@/platform/window';

/** On a phone that lies on its side, or above a large keyboard, there is room for little more than a field. */
export function useIsLow(): boolean {
  const window = useLiveWindow();
  const keyboard = useKeyboardHeight();
  // A browser's window counts as smaller while its keyboard covers it.
  return window.height - (isPhoneApp ? keyboard : 0) < height(480);
}

/** The keyboard leaves room for the field alone: what stands below it comes back when the keyboard goes. */
export function useIsFieldAlone(): boolean {
  const isLow = useIsLow();
  return useKeyboardHeight() > 0 && isLow;
}

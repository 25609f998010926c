import { height } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLiveWindow } from '@/platform/window';

/** Whether there is hardly room for more than a field: on a phone on its side, or with a large keyboard. */
export function useIsLow(): boolean {
  const window = useLiveWindow();
  const keyboard = useKeyboardHeight();
  // A browser's window already counts as smaller while the keyboard covers it.
  return window.height - (isPhoneApp ? keyboard : 0) < height(480);
}

/** Whether the keyboard leaves room for the field only. The rest comes back when the keyboard closes. */
export function useIsFieldAlone(): boolean {
  const isLow = useIsLow();
  return useKeyboardHeight() > 0 && isLow;
}

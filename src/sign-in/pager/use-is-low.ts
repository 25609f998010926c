import { height } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';
import { useLiveWindow } from '@/platform/window';

/** What the keyboard leaves of the window. */
function useRoom() {
  const window = useLiveWindow();
  const keyboard = useKeyboardHeight();
  // A browser's window already counts as smaller while the keyboard covers it.
  return window.height - (isPhoneApp ? keyboard : 0);
}

/** Whether there is hardly room for more than a field: on a phone on its side, or with a large keyboard. */
export const useIsLow = (): boolean => useRoom() < height(480);

/** Whether a field, the button and what stands between them fit all the same, without the heading. */
export const useFitsFieldAndButton = (): boolean => useRoom() >= height(380);

/** Whether the keyboard leaves room for the field only. The rest comes back when the keyboard closes. */
export function useIsFieldAlone(): boolean {
  const isLow = useIsLow();
  return useKeyboardHeight() > 0 && isLow;
}

import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** The snapping sheet follows the keyboards of phones by itself and knows none of a browser. */
export function useBrowserKeyboard() {
  const keyboard = useKeyboardHeight();
  return isPhoneApp ? 0 : keyboard;
}

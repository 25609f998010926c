import { AccessibilityInfo } from 'react-native';
import { isPhoneApp } from '../device';

/**
 * Says something to whoever listens to the screen of a phone, after what is being said already. Browsers are told by
 * `role` and `aria-live`, which phones leave out or only half know.
 */
export function say(text: string) {
  if (isPhoneApp && text) AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useAfter } from '@/foundation/here';
import { strings } from '@/foundation/strings';
import { HasEmail, HasPhone } from '@/foundation/text';

/** Milliseconds that the keyboard needs to go away. */
const KEYBOARD = 400;

/** True for a text with a phone number or an e-mail address. It also says so, once the keyboard has gone. */
export function useContactRefusal(tell: (message: string) => void) {
  const [isRefused, setIsRefused] = useState(false);
  useAfter(isRefused ? KEYBOARD : undefined, () => {
    setIsRefused(false);
    tell(strings.cannotShare);
  });
  return (text: string) => {
    const written = text.trim();
    if (!HasPhone(written) && !HasEmail(written)) return false;
    Keyboard.dismiss();
    setIsRefused(true);
    return true;
  };
}

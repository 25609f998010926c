import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';

/** Milliseconds in which the keyboard goes away. */
const KEYBOARD = 400;

/** Tells why a text isn't sent, and gives it back once the patient has closed the notice, or leaves. */
export function useRefusal(giveBack: (text: string) => void) {
  const { showErrorModalMessage, setShowErrorModalMessage } = useConversation();
  const [refused, setRefused] = useState<{ text: string; isTold: boolean }>();
  const text = refused?.text;

  const tell = useEffectEvent(() => {
    setShowErrorModalMessage(strings.cannotShare);
    setRefused((last) => last && { ...last, isTold: true });
  });
  const end = useEffectEvent((given: string) => giveBack(given));
  useEffect(() => {
    if (text === undefined) return undefined;
    const timer = setTimeout(() => tell(), KEYBOARD);
    return () => {
      clearTimeout(timer);
      end(text);
    };
  }, [text]);

  if (refused?.isTold && !showErrorModalMessage) setRefused(undefined);

  return (given: string) => {
    Keyboard.dismiss();
    setRefused({ text: given, isTold: false });
  };
}

import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';

/** Milliseconds in which the keyboard goes away. */
const KEYBOARD = 400;

/** Tells why a text isn't sent. The field stays empty until the patient has closed the notice. */
export function useRefusal() {
  const { showErrorModalMessage, setShowErrorModalMessage } = useConversation();
  const [state, setState] = useState<'none' | 'refused' | 'told'>('none');

  const tell = useEffectEvent(() => {
    setShowErrorModalMessage(strings.cannotShare);
    setState('told');
  });
  useEffect(() => {
    if (state !== 'refused') return undefined;
    const timer = setTimeout(() => tell(), KEYBOARD);
    return () => clearTimeout(timer);
  }, [state]);

  if (state === 'told' && !showErrorModalMessage) setState('none');

  const refuse = () => {
    Keyboard.dismiss();
    setState('refused');
  };
  return { isRefused: state !== 'none', refuse };
}

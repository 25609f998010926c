import { useRef } from 'react';
import { AppState } from 'react-native';
import { mergeValue } from '@/platform/realtime';
import { useFirebaseListener } from '@/server/realtime';
import { makeTypingFlag, type TypingFlag } from './typing-flag';

/** Lets the consultant see that the patient is typing. `updateTyping` takes its place. */
export function useTypingFlag(chatId: string, updateTyping?: (isTyping: boolean) => void) {
  const held = useRef<TypingFlag>(undefined);
  useFirebaseListener(() => {
    if (!chatId) return;
    // Nobody waits for it, and a chat without it works all the same.
    const write = (patientTyping: boolean) =>
      void mergeValue(`conversations-typing/${chatId}`, { patientTyping }).catch(() => {});
    const flag = makeTypingFlag(updateTyping ?? write);
    held.current = flag;
    const app = AppState.addEventListener('change', (state) => state !== 'active' && flag.end());
    return () => {
      app.remove();
      flag.end();
      held.current = undefined;
    };
  }, [chatId]);
  return (text: string) => held.current?.follow(text);
}

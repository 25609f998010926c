import { type Context, createContext, use } from 'react';

/**
 * What a screen hands down to its parts: the context and the hook that reads it. A part that is drawn outside the screen
 * ends with a sentence that names what is missing.
 *
 *   export const [ChatContext, useChatContext] = defineContext<ChatState>('ChatContext');
 */
export function defineContext<Value>(name: string) {
  const context = createContext<Value | undefined>(undefined);
  const useValue = () => {
    const value = use(context);
    if (value === undefined) throw new Error(`This part is drawn outside of <${name}>.`);
    return value;
  };
  return [context as Context<Value>, useValue] as const;
}

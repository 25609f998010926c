import { type TextInputKeyPressEvent } from 'react-native';

/** With a mouse there is a real keyboard too. On one that appears on the screen, Enter makes a new line. */
const hasKeys = () => window.matchMedia('(hover: hover) and (pointer: fine)').matches;

/** Whether Enter was pressed alone, and not to accept a word that the keyboard suggests. */
export function isLoneEnter({ nativeEvent }: TextInputKeyPressEvent) {
  const { key, shiftKey, isComposing } = nativeEvent as unknown as KeyboardEvent;
  return key === 'Enter' && !shiftKey && !isComposing && hasKeys();
}

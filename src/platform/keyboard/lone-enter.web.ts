import { type TextInputKeyPressEvent } from 'react-native';

/** With a mouse there is a keyboard of real keys too; on the ones that appear on the screen Enter makes a new line. */
const hasKeys = () => window.matchMedia('(hover: hover) and (pointer: fine)').matches;

/** Whether Enter was pressed alone, and not to choose among the words that a keyboard offers. */
export function isLoneEnter({ nativeEvent }: TextInputKeyPressEvent) {
  const { key, shiftKey, isComposing } = nativeEvent as unknown as KeyboardEvent;
  return key === 'Enter' && !shiftKey && !isComposing && hasKeys();
}

import { Keyboard, Platform } from 'react-native';

let height = 0;

export const keyboardHeight = () => height;

/** iOS tells before the keyboard moves, so that content can move along; Android only afterwards. */
const shows = Platform.OS === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow';
const hides = Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide';

export function watchKeyboard(changed: () => void) {
  height = Keyboard.metrics()?.height ?? 0;
  const set = (next: number) => {
    height = next;
    changed();
  };
  const shown = Keyboard.addListener(shows, (event) => set(event.endCoordinates.height));
  const hidden = Keyboard.addListener(hides, () => set(0));
  return () => {
    shown.remove();
    hidden.remove();
  };
}

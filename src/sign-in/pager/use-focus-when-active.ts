import { type RefObject, useEffect } from 'react';
import { type TextInput } from 'react-native';

/** Milliseconds. By then the page is in place. */
const DELAY = 300;

/** Without this option a browser scrolls to the field, although its page moves into view by itself. */
export const focusField = (field: TextInput | null) =>
  (field as { focus?: (options: FocusOptions) => void } | null)?.focus?.({ preventScroll: true });

/** Opens the keyboard each time the field's page comes into view. */
export function useFocusWhenActive(field: RefObject<TextInput | null>, isActive: boolean) {
  useEffect(() => {
    if (!isActive) return;
    // A sheet that is still closing above the page holds the focus, so this tries again.
    const timer = setInterval(() => {
      focusField(field.current);
      if (field.current?.isFocused()) clearInterval(timer);
    }, DELAY);
    return () => clearInterval(timer);
  }, [field, isActive]);
}

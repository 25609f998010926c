import { type RefObject, useEffect } from 'react';
import { type TextInput } from 'react-native';

/** The page is in place by then. */
const DELAY = 300;

/** Gives a browser nothing to scroll to: the page moves into view by itself. Phones take no options. */
export const focusField = (field: TextInput | null) =>
  (field as { focus?: (options: FocusOptions) => void } | null)?.focus?.({ preventScroll: true });

/** Has the keyboard ready each time the field's page comes into view. */
export function useFocusWhenActive(field: RefObject<TextInput | null>, isActive: boolean) {
  useEffect(() => {
    if (!isActive) return;
    // A sheet that is still closing above the page keeps the focus to itself.
    const timer = setInterval(() => {
      focusField(field.current);
      if (field.current?.isFocused()) clearInterval(timer);
    }, DELAY);
    return () => clearInterval(timer);
  }, [field, isActive]);
}

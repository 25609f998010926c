import { useEffect, useRef } from 'react';
import { type ScrollView, TextInput, type View } from 'react-native';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Milliseconds. By then the sheet has made room for the keyboard. */
const DELAY = 350;
/** The height of the field's label, and a little more. */
const ABOVE = 48;

/**
 * Scrolls to the focused field once the keyboard has made the sheet lower, or the end of the form could cover
 * it. Browsers find out themselves what scrolls. Phones need both references for that.
 */
export function useFieldInSight() {
  const scroller = useRef<ScrollView>(null);
  const contents = useRef<View>(null);
  const keyboard = useKeyboardHeight();
  useEffect(() => {
    if (!keyboard) return undefined;
    const timer = setTimeout(() => {
      if (!isPhoneApp) return document.activeElement?.scrollIntoView({ block: 'center' });
      if (!contents.current) return;
      TextInput.State.currentlyFocusedInput()?.measureLayout(contents.current, (_left, top) =>
        scroller.current?.scrollTo({ y: Math.max(0, top - ABOVE) }),
      );
    }, DELAY);
    return () => clearTimeout(timer);
  }, [keyboard]);
  return { scroller, contents };
}

/** For a form that says what is wrong. `placeOf` marks its fields, and `show` scrolls to one of them. */
export function useFormFields<Name extends PropertyKey>() {
  const sight = useFieldInSight();
  const places = useRef<Partial<Record<Name, View | null>>>({});
  const placeOf = (name: Name) => (place: View | null) => {
    places.current[name] = place;
  };
  const show = (name: Name) => {
    // Measured only now: the errors above it may have gone since it was drawn.
    places.current[name]?.measureLayout(sight.contents.current!, (_left, top) =>
      sight.scroller.current?.scrollTo({ y: top }),
    );
  };
  return { ...sight, placeOf, show };
}

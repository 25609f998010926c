import { useEffect, useState } from 'react';
import { AccessibilityInfo, type PointerEvent } from 'react-native';
import { isPhoneApp } from '@/platform/device';

/** Browsers don't tell; there the focus does. */
function useScreenReader() {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (!isPhoneApp) return undefined;
    AccessibilityInfo.isScreenReaderEnabled().then(setIsOn, () => {});
    const changes = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => changes.remove();
  }, []);
  return isOn;
}

/** Whether somebody is about to press something in a view, which then should stay where it is. */
export function useAttention() {
  const isHeard = useScreenReader();
  const [isPointedAt, setIsPointedAt] = useState(false);
  const [isFocused, setIsFocused] = useState(false);
  // A finger is gone once it has let go.
  const point = (isThere: boolean) => (event: PointerEvent) => {
    if (event.nativeEvent.pointerType === 'mouse') setIsPointedAt(isThere);
  };
  return {
    hasAttention: isHeard || isPointedAt || isFocused,
    watched: {
      onPointerEnter: point(true),
      onPointerLeave: point(false),
      onFocus({ target }: { target: unknown }) {
        // A mouse leaves the focus behind where it has pressed.
        if ((target as Partial<Element>).matches?.(':focus-visible')) setIsFocused(true);
      },
      onBlur: () => setIsFocused(false),
    },
  };
}

import { useEffect } from 'react';
import { isPhoneApp } from '@/platform/device';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Sheets have made room for the keyboard by then. */
const DELAY = 350;

/**
 * A browser brings the field that is written in above its keyboard before the form has got lower, and then the end
 * of the form may cover it.
 */
export function useFieldInSight() {
  const keyboard = useKeyboardHeight();
  useEffect(() => {
    if (isPhoneApp || !keyboard) return;
    const timer = setTimeout(() => document.activeElement?.scrollIntoView({ block: 'center' }), DELAY);
    return () => clearTimeout(timer);
  }, [keyboard]);
}

import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { hasText } from '@/platform/clipboard';

/** People leave the app to copy a code, so this is found out again when they are back. */
export function useClipboardHasText(isActive: boolean): boolean {
  const [has, setHas] = useState(false);
  useEffect(() => {
    if (!isActive) return;
    const look = () => void hasText().then(setHas);
    look();
    const returning = AppState.addEventListener('change', (state) => {
      if (state === 'active') look();
    });
    return () => returning.remove();
  }, [isActive]);
  return has;
}

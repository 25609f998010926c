import { use, useEffect, useEffectEvent } from 'react';
import { onBackPress } from '@/platform/back';
import { useSheetInFront, WindowContext } from './window-context';

/** While a sheet is open, the phone's back key, Escape and the browser's back button close it before the screen. */
export function useBackKey(isOpen: boolean, close: () => void) {
  const add = use(WindowContext)?.onBackPress ?? onBackPress;
  const isInFront = useSheetInFront();
  const onBack = useEffectEvent(() => {
    if (isInFront) close();
    return isInFront;
  });
  useEffect(() => (isOpen ? add(() => onBack()) : undefined), [isOpen, add]);
}

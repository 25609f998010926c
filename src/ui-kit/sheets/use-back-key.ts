import { use, useEffectEvent, useLayoutEffect } from 'react';
import { onBackPress } from '@/platform/back';
import { useSheetInFront, WindowContext } from './window-context';

/** Makes the back key, Escape and the browser's back button close an open sheet before the screen. */
export function useBackKey(isOpen: boolean, close: () => void) {
  const add = use(WindowContext)?.onBackPress ?? onBackPress;
  const isInFront = useSheetInFront();
  const onBack = useEffectEvent(() => {
    if (isInFront) close();
    return isInFront;
  });
  // A press between the drawing of a sheet and the later effects would close what lies beneath it.
  useLayoutEffect(() => (isOpen ? add(() => onBack()) : undefined), [isOpen, add]);
}

import { createContext, use } from 'react';
import { type BackHandler } from '@/platform/back';
import { useHostFocused } from './use-host-focused';

interface SheetWindowState {
  /** Whether the screen over which the window opened is in front. */
  isInFront: boolean;
  /** For the sheets in the window. If there is one, the window itself no longer hears the back key. */
  onBackPress: (handler: BackHandler) => () => void;
}

export const WindowContext = createContext<SheetWindowState | undefined>(undefined);

/** Whether a sheet is visible, in its window or in the screen that draws it. */
export function useSheetInFront(): boolean {
  const isHostFocused = useHostFocused();
  return use(WindowContext)?.isInFront ?? isHostFocused;
}

import { createContext, use } from 'react';
import { type BackHandler } from '@/platform/back';
import { useHostFocused } from './use-host-focused';

interface SheetWindowState {
  /** The screen over which the window came up is in front. */
  isInFront: boolean;
  /** For the sheets in the window. With one of them there, the window itself no longer hears the back key. */
  onBackPress: (handler: BackHandler) => () => void;
}

export const WindowContext = createContext<SheetWindowState | undefined>(undefined);

/** Whether a sheet can be seen, in a window or in the screen that draws it. */
export function useSheetInFront(): boolean {
  const isHostFocused = useHostFocused();
  return use(WindowContext)?.isInFront ?? isHostFocused;
}

import { useState, useSyncExternalStore } from 'react';
import { isWindowOpen, onWindowsChange } from '@/foundation/navigation/open-windows';
import { useAppSelector } from '@/foundation/store';

/**
 * The page gives way while there is no connection, but not under an open sheet: that belongs to one of its rows, and
 * would go with what the patient is entering.
 */
export function useIsShown() {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const isCovered = useSyncExternalStore(onWindowsChange, isWindowOpen, isWindowOpen);
  const [isShown, setShown] = useState(isConnected);
  if (isConnected !== isShown && !(isShown && isCovered)) setShown(isConnected);
  return isShown;
}

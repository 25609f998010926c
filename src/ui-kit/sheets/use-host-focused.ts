import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/**
 * Whether the screen that draws this is in front. Always true outside the screens. Also true if `isNeeded` is
 * false: then this isn't drawn again with every change of the screen.
 */
export function useHostFocused(isNeeded = true): boolean {
  const navigation = use(NavigationContext);
  const subscribe = (changed: () => void) => {
    const stops = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)];
    return () => stops.forEach((stop) => stop?.());
  };
  const isFocused = () => !isNeeded || (navigation?.isFocused() ?? true);
  return useSyncExternalStore(subscribe, isFocused, isFocused);
}

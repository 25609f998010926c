import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/**
 * Whether the screen that draws this is in front. A piece drawn outside the screens always is, and so is one that has
 * nothing to show: it isn't drawn anew with every tap that leads to another screen.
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

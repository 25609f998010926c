import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(changed: () => void) {
  const listener = AppState.addEventListener('change', changed);
  return () => listener.remove();
}

const isActive = () => AppState.currentState === 'active';

/** Whether the app is in front of all others. */
export const useAppActive = () => useSyncExternalStore(subscribe, isActive, isActive);

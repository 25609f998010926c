import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(changed: () => void) {
  const listener = AppState.addEventListener('change', changed);
  return () => listener.remove();
}

const isAppInFront = () => AppState.currentState === 'active';

/** Whether the patient can see this screen: no other one lies over it, and the app isn't in the background. */
export function useInFront() {
  const isFocused = useIsFocused();
  return useSyncExternalStore(subscribe, isAppInFront, isAppInFront) && isFocused;
}

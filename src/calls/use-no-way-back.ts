import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useNoSwipeBack } from '@/foundation/navigation/hooks';
import { onBackPress } from '@/platform/back';

/** Only the screen's own buttons leave it: neither the back key, nor the browser's back button, nor a swipe. */
export function useNoWayBack(isClosed = true) {
  const isFocused = useIsFocused();
  useNoSwipeBack(isClosed);
  useEffect(() => (isClosed && isFocused ? onBackPress(() => true) : undefined), [isClosed, isFocused]);
}

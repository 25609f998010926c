import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/** Draws nothing. Standing beside something that has failed, it reports when the connection returns. */
export function WhenOnline({ onConnection }: { onConnection: () => void }) {
  const tryAgain = useEffectEvent(onConnection);
  useEffect(() => onlineManager.subscribe((isOnline) => isOnline && tryAgain()), []);
  return null;
}

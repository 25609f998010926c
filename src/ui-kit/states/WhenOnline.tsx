import { onlineManager } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';

/** Draws nothing. Beside what has failed, it tells when the connection comes back. */
export function WhenOnline({ onConnection }: { onConnection: () => void }) {
  const tryAgain = useEffectEvent(onConnection);
  useEffect(() => onlineManager.subscribe((isOnline) => isOnline && tryAgain()), []);
  return null;
}

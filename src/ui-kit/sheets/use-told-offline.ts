import { useState } from 'react';
import { useAppSelector } from '@/foundation/store';

/**
 * Whether something has met a missing connection, for `NoInternetModal`. It ends with the connection's return, or the
 * notice would come back by itself with the next break. A request can stay without an answer while there is one.
 */
export function useToldOffline() {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const [isTold, setIsTold] = useState(false);
  const [wasConnected, setWasConnected] = useState(isConnected);
  if (isConnected !== wasConnected) {
    setWasConnected(isConnected);
    if (isConnected) setIsTold(false);
  }
  return [isTold, setIsTold] as const;
}

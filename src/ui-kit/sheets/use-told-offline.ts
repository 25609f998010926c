import { useState } from 'react';
import { useAppSelector } from '@/foundation/store';

/**
 * Whether a press has met a missing connection, for `NoInternetModal`. It ends with the connection's return, or the
 * notice would come back by itself with the next break.
 */
export function useToldOffline() {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const [isTold, setIsTold] = useState(false);
  if (isConnected && isTold) setIsTold(false);
  return [isTold, setIsTold] as const;
}

import { useState } from 'react';

/** Pull to refresh: the indicator runs until the list has been read again, or couldn't be. */
export function useRefresh(refresh: () => Promise<void>) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const onRefresh = () => {
    setIsRefreshing(true);
    refresh()
      .catch(() => {})
      .finally(() => setIsRefreshing(false));
  };
  return { isRefreshing, onRefresh };
}

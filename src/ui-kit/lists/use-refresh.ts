import { useState } from 'react';

/** Pull to refresh. The indicator runs until the list has been read again, or that has failed. */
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

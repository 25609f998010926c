import { useEffect, useState } from 'react';

interface RefreshRequest {
  /** Sets a flag that the content watches; it loads again when the flag turns on. */
  setRefetch?: (isAsked: boolean) => void;
  onRefetch?: () => void;
}

/** One pull is one request: the flag is taken back, or the next pull would change nothing. */
export function useRefreshRequest({ setRefetch, onRefetch }: RefreshRequest) {
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    if (!isAsked) return;
    const timer = setTimeout(() => {
      setRefetch?.(false);
      setIsAsked(false);
    }, 300);
    return () => clearTimeout(timer);
  }, [isAsked, setRefetch]);

  if (!setRefetch && !onRefetch) return undefined;
  return () => {
    if (setRefetch) {
      setRefetch(true);
      setIsAsked(true);
    }
    onRefetch?.();
  };
}

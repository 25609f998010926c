import { useEffect, useEffectEvent, useRef } from 'react';

type FailedLoad = { error: Error | null; errorUpdatedAt: number };

/** Reports each new failure of a query; one that was in the cache before the screen opened is old news. */
export function useErrorCallback(result: FailedLoad, onError: ((failure: Error) => void) | undefined) {
  const failedAt = onError ? result.errorUpdatedAt : 0;
  const reported = useRef(failedAt);
  const report = useEffectEvent(() => {
    if (result.error) onError?.(result.error);
  });
  useEffect(() => {
    if (failedAt === reported.current) return;
    reported.current = failedAt;
    report();
  }, [failedAt]);
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { extendResult, keyOf, useServerQuery } from '@/server/query';
import { getOngoingEvent } from './requests';

export const ongoingEventKey = keyOf('ongoing-event');

/** The event that the patient takes part in, asked for again whenever the patient comes back to the screen. */
export function useOngoingEvent(enabled = true) {
  const result = useServerQuery({ queryKey: ongoingEventKey(), queryFn: getOngoingEvent, enabled });
  const [isOnlyRefetching, setIsOnlyRefetching] = useState(false);
  // The first read is the query's own: it begins with the screen, or when the query may run.
  const isFirstFocus = useRef(true);
  const { refetch } = result;

  useFocusEffect(
    useCallback(() => {
      if (isFirstFocus.current) {
        isFirstFocus.current = !enabled;
      } else if (enabled) {
        setIsOnlyRefetching(true);
        void refetch({ cancelRefetch: false }).finally(() => setIsOnlyRefetching(false));
      }
    }, [enabled, refetch]),
  );
  return extendResult(result, { isOnlyRefetching });
}

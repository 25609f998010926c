import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/foundation/store';

/**
 * Ties the filter screen's selection to the list that it is made for: it ends with the list. With `restores`, what
 * was chosen there but not applied is dropped on return. Tells whether a selection is applied.
 */
export function useFilterSelection({ restores }: { restores: boolean }) {
  const dispatch = useAppDispatch();
  const isApplied = useAppSelector((state) => state.consultantsFilters.filterNow);

  useFocusEffect(
    useCallback(() => {
      if (restores && !isApplied) dispatch({ type: 'set-old-values-in-state' });
    }, [restores, isApplied, dispatch]),
  );
  useEffect(() => () => void dispatch({ type: 'clear-selected-items' }), [dispatch]);
  return isApplied;
}

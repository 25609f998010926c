import { useState } from 'react';
import { useTimer } from '@/foundation/here';
import { SortType } from '@/server/app-types/sort-type';

/** Milliseconds for which the list waits for another choice before it asks the server. */
const PATIENCE = 1100;

/** The order of a list: `sort` is what was chosen, `querySort` what the list is asked for in. */
export function useSorting() {
  const [sort, setSort] = useState<SortType>(SortType.NOT_USED_YET);
  const [querySort, setQuerySort] = useState(sort);
  const timer = useTimer();
  return {
    sort,
    querySort,
    setSort(next: SortType) {
      setSort(next);
      timer.start(() => setQuerySort(next), PATIENCE);
    },
  };
}

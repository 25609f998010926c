import { useEffect, useRef } from 'react';
import { type ListHandle } from './list-types';

/** Takes a list back to its top whenever something else is searched for; the list takes what it gives as `ref`. */
export function useReturnToTop(search: string) {
  const rows = useRef<ListHandle>(null);
  useEffect(() => {
    rows.current?.scrollToOffset({ offset: 0, animated: true });
  }, [search]);
  return rows;
}

import { useEffect, useRef } from 'react';
import { type ListHandle } from './list-types';

/** Moves a list back to its top whenever the search changes. The result is the list's `ref`. */
export function useReturnToTop(search: string) {
  const rows = useRef<ListHandle>(null);
  useEffect(() => {
    rows.current?.scrollToOffset({ offset: 0, animated: true });
  }, [search]);
  return rows;
}

import { type QueryKey } from '@tanstack/react-query';
import { queryClient } from '../query-client';
import { queryKey as settledKey } from '../query-key';

/** Drops what is loaded under the key and loads it again from the first page. */
export const startAnew = (key: QueryKey) =>
  queryClient.resetQueries({ queryKey: settledKey(...key), exact: true });

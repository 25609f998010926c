import { type InfiniteData, type QueryClient, type QueryKey } from '@tanstack/react-query';

interface CacheEntry {
  queryClient: QueryClient;
  /** Exactly the key of the query. */
  queryKey: QueryKey;
}

/** A page of a list; its other fields say where in the list it stands. */
type Page<Item> = { data?: Item[] };

export type PagedData<Item> = InfiniteData<Page<Item>, unknown>;

export const getCachedData = <Value>({ queryClient, queryKey }: CacheEntry) =>
  queryClient.getQueryData<Value>(queryKey);

/** Changes what the screens show before the server has confirmed it. */
export function setCachedData<Value>({ queryClient, queryKey, data }: CacheEntry & { data: Value }) {
  // The changed reply keeps its age, so that it is read again as soon as before.
  const updatedAt = queryClient.getQueryState(queryKey)?.dataUpdatedAt;
  queryClient.setQueryData<unknown>(queryKey, data, { updatedAt });
}

/** The cached list, and the items of each of its pages. Callers only write back lists that have pages. */
export function getInfiniteCachedData<Item>(entry: CacheEntry) {
  const cachedData = getCachedData<PagedData<Item>>(entry);
  return { cachedData, cachedPages: cachedData?.pages.map(({ data }) => data ?? []) };
}

interface EditedPages<Item> extends CacheEntry {
  /** The list as it was read. */
  cachedData: PagedData<Item> | undefined;
  /** The new items, page by page. */
  cachedPages: Item[][] | undefined;
}

export function setInfiniteCachedData<Item>({ cachedData, cachedPages, ...entry }: EditedPages<Item>) {
  if (!cachedData || !cachedPages) return;
  const pages = cachedData.pages.map((page, index) => ({ ...page, data: cachedPages[index] ?? page.data }));
  setCachedData({ ...entry, data: { ...cachedData, pages } });
}

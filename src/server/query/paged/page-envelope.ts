/** The server's page object. */
export type PageEnvelope<Item = unknown> = {
  data?: Item[];
  /** This page, from 1. */
  page?: number;
  pageCount?: number;
  totalCount?: number;
  /** Some lists give the number of pages under this name. */
  pageNumber?: number;
  total?: unknown;
  totals?: unknown;
};

/** The loaded pages as one list. */
export function joinPages<Item, Shown>(pages: PageEnvelope<Item>[], shape: (item: Item) => Shown) {
  return {
    items: pages.flatMap((page) => page.data?.map((item) => shape(item)) ?? []),
    totalCount: pages.at(-1)?.totalCount,
    firstPage: pages[0],
    lastPage: pages.at(-1),
  };
}

/** "api/appointments?status=open" and 2 give "api/appointments?status=open&page=2&limit=10". */
export function withPage(url: string, page: number, limit?: number) {
  const parameters = limit === undefined ? `page=${page}` : `page=${page}&limit=${limit}`;
  return `${url}${url.includes('?') ? '&' : '?'}${parameters}`;
}

/** The page after the last one, as long as there is one. The server may write its numbers as texts. */
export const pageAfter =
  (count: 'pageCount' | 'pageNumber') =>
  (last: PageEnvelope): number | undefined =>
    Number(last.page) < Number(last[count]) ? Number(last.page) + 1 : undefined;

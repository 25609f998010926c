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

const numbers = ['page', 'pageCount', 'pageNumber', 'totalCount'] as const;

/** The server may write page numbers as texts, and then "1" and 1 would make 11. */
export function withNumbers<Page extends PageEnvelope>(page: Page): Page {
  const written = numbers.filter((name) => typeof page[name] === 'string');
  return { ...page, ...Object.fromEntries(written.map((name) => [name, Number(page[name])])) };
}

/** The page after the last one, if there is one. Lists have different names for the number of pages. */
export const pageAfter =
  (count: 'pageCount' | 'pageNumber') =>
  ({ page, [count]: last }: PageEnvelope): number | undefined =>
    page && last && page < last ? page + 1 : undefined;

/** For lists that only end when a reply says that it was the last. */
export const pageUnlessLast = (last: PageEnvelope, loaded: number): number | undefined => {
  const current = last.page ?? loaded;
  const count = last.pageNumber ?? last.pageCount;
  return count != null && current >= count ? undefined : current + 1;
};

/** How many a row shows, with a way to the others. */
const SHOWN = 5;

type List<Item> = { data: Item[] | undefined; isFetching: boolean };

/** What a row shows of a list's first page. Without a connection it has no placeholders: they could stay for good. */
export function shownInRow<Item>({ data, isFetching }: List<Item>) {
  return {
    cards: data?.slice(0, SHOWN) ?? [],
    hasMore: (data?.length ?? 0) > SHOWN,
    isComing: !data && isFetching,
  };
}

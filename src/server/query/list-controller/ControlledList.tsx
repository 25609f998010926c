import { Fragment, type ReactElement, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { GapH20 } from '@/ui-kit/gaps/height-separator.common';
import { PagedList, type PagedListProps, type Pages } from '@/ui-kit/lists/PagedList';

/** What either data source gives; the fields of the first page may come beside these. */
export type ListSource<Item> = Pages<Item> & {
  data: Item[] | undefined;
  total: unknown;
  isLoading: boolean;
  isFetchingNextPage: boolean;
  hasNextPage: boolean;
  onRefetch: () => unknown;
};

type FullPage<Item> = Pick<
  ListSource<Item>,
  'data' | 'isLoading' | 'isRefetching' | 'total' | 'onRefetch' | 'isFetchingNextPage' | 'hasNextPage'
>;

export type ControlledListProps<Item> = {
  source: ListSource<Item>;
  /** One placeholder for a row that is still to come. */
  loadingCard?: (card: { index: number }) => ReactNode;
  loadingShimmerLength?: number;
  /** Stands below the list while a next page loads; lists in pages give it. */
  shimmerCard?: (card: { index: number }) => ReactNode;
  ListEmptyComponent?: ReactElement | null;
  /** Takes the place of the whole list when there is nothing in it; null leaves the place empty. */
  HandleComponentWithNoData?: ReactNode;
  /** Both stand above the list in every state. */
  StaticHeaderComponent?: (data: Item[] | undefined) => ReactNode;
  StaticHeaderComponentWithFullPage?: (page: FullPage<Item>) => ReactNode;
  /** Scrolls with the list and shows only above records. */
  ListHeaderComponent?: (value?: unknown) => ReactElement | null;
  /** The field of the reply that `ListHeaderComponent` is given. */
  ListHeaderKey?: string;
  noFetchMoreData?: boolean;
  noRefetchData?: boolean;
} & Pick<
  PagedListProps<Item>,
  | 'renderItem'
  | 'keyExtractor'
  | 'ItemSeparatorComponent'
  | 'contentContainerStyle'
  | 'style'
  | 'animated'
  | 'itemLayoutAnimation'
  | 'ref'
>;

export function ControlledList<Item>(props: ControlledListProps<Item>) {
  const {
    source,
    loadingCard,
    loadingShimmerLength = 6,
    shimmerCard,
    ListEmptyComponent,
    HandleComponentWithNoData,
    StaticHeaderComponent,
    StaticHeaderComponentWithFullPage,
    ListHeaderComponent,
    ListHeaderKey,
    noFetchMoreData,
    noRefetchData,
    ref,
    ...list
  } = props;
  const { data, total, isLoading, isRefetching, isFetchingNextPage, hasNextPage, onRefetch } = source;
  const hasRecords = Boolean(data?.length);
  const isEmpty = !isLoading && !hasRecords;
  const pages: Pages<Item> = {
    data,
    isError: source.isError,
    isPaused: source.isPaused,
    isRefetching,
    refetch: source.refetch,
    // The placeholders show the reload, so nobody waits for its end.
    refresh: () => void onRefetch(),
    hasNextPage: hasNextPage && !noFetchMoreData,
    isFetchingNextPage,
    isFetchNextPageError: source.isFetchNextPageError,
    fetchNextPage: source.fetchNextPage,
  };

  const placeholders = () =>
    Array.from({ length: loadingShimmerLength }, (_, index) => (
      <Fragment key={index}>{loadingCard?.({ index })}</Fragment>
    ));
  const gap = Platform.OS !== 'ios' && hasNextPage ? <GapH20 /> : null;

  return (
    <>
      {StaticHeaderComponent?.(data)}
      {StaticHeaderComponentWithFullPage?.({
        data,
        isLoading,
        isRefetching,
        total,
        onRefetch,
        isFetchingNextPage,
        hasNextPage,
      })}
      {isEmpty && HandleComponentWithNoData !== undefined ? (
        HandleComponentWithNoData
      ) : (
        <PagedList
          {...list}
          ref={ref}
          pages={pages}
          placeholder={loadingCard ? placeholders() : undefined}
          empty={ListEmptyComponent}
          footer={isFetchingNextPage ? shimmerCard?.({ index: 0 }) : gap}
          noRefresh={noRefetchData}
          hideIndicator
          scrollEventThrottle={1.6}
          onEndReachedThreshold={0.2}
          ListHeaderComponent={
            hasRecords
              ? ListHeaderComponent?.(
                  ListHeaderKey ? source[ListHeaderKey as keyof typeof source] : undefined,
                )
              : null
          }
        />
      )}
    </>
  );
}

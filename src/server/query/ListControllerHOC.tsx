import { Fragment, type ReactElement, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { GapH20 } from '@/ui-kit/gaps';
import { PagedList, type PagedListProps, type Pages } from '@/ui-kit/lists/PagedList';
import { useCustomQueryV2, useCustomInfiniteQuery } from './custom-forms';

/** @deprecated Nothing uses it; take `PagedList`. */
export const ListType = {
  /** The whole list comes in one reply. */
  FiniteList: 'finite',
  /** The list comes in pages. */
  InfiniteList: 'infinite',
} as const;

type ListControllerProps<Item> = Omit<ControlledListProps<Item>, 'source'> & {
  listType?: (typeof ListType)[keyof typeof ListType];
  url: string;
  queryKey?: readonly unknown[];
  enabled?: boolean;
  limit?: number;
};

function FiniteList<Item>({ url, queryKey, enabled, limit: _limit, ...list }: ListControllerProps<Item>) {
  const source = useCustomQueryV2<Item[]>({ url, queryKey, enabled });
  return <ControlledList {...list} source={source} />;
}

function InfiniteList<Item>({ url, queryKey, enabled, limit, ...list }: ListControllerProps<Item>) {
  const source = useCustomInfiniteQuery<Item>({ url, queryKey, enabled, limit });
  return <ControlledList {...list} source={source} />;
}

/**
 * A list that loads itself from a path, loads more pages at its end, and starts again when it is pulled.
 * @deprecated Nothing uses it; take `PagedList`.
 */
export function ListControllerHOC<Item>({
  listType = ListType.FiniteList,
  enabled = true,
  ...list
}: ListControllerProps<Item>) {
  const List = listType === ListType.InfiniteList ? InfiniteList<Item> : FiniteList<Item>;
  return <List {...list} enabled={enabled} />;
}

/** What both data sources give. The fields of the first page may be added. */
type ListSource<Item> = Pages<Item> & {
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

type ControlledListProps<Item> = {
  source: ListSource<Item>;
  /** One placeholder for a row that is still to come. */
  loadingCard?: (card: { index: number }) => ReactNode;
  loadingShimmerLength?: number;
  /** Stands below a list in pages while the next page loads. */
  shimmerCard?: (card: { index: number }) => ReactNode;
  ListEmptyComponent?: ReactElement | null;
  /** Replaces the whole list when it is empty. With null the place stays empty. */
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

function ControlledList<Item>(props: ControlledListProps<Item>) {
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
    // The placeholders already show the reload, so the spinner of the pull can end.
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

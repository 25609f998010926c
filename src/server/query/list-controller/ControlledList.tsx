import { type ComponentProps, Fragment, type ReactElement, type ReactNode } from 'react';
import { Platform } from 'react-native';
import { GapH20 } from '@/ui-kit/gaps/height-separator.common';
import { AppListV2 } from '@/ui-kit/lists/AppListV2';
import { useReachedEnd } from '@/ui-kit/lists/use-reached-end';

/** What either data source gives; the fields of the first page may come beside these. */
export type ListSource<Item> = {
  data: Item[] | undefined;
  total: unknown;
  isLoading: boolean;
  isRefetching: boolean;
  isFetchingNextPage: boolean;
  hasNextPage: boolean;
  onEndReached: () => void;
  onRefetch: () => unknown;
};

type FullPage<Item> = Pick<
  ListSource<Item>,
  'data' | 'isLoading' | 'isRefetching' | 'total' | 'onRefetch' | 'isFetchingNextPage' | 'hasNextPage'
>;

type KitList<Item> = ComponentProps<typeof AppListV2<Item>>;

export type ControlledListProps<Item> = {
  source: ListSource<Item>;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  keyExtractor?: (item: Item, index: number) => string;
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
  KitList<Item>,
  'ItemSeparatorComponent' | 'contentContainerStyle' | 'style' | 'animated' | 'itemLayoutAnimation' | 'ref'
>;

const nothing = () => {};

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
    ...list
  } = props;
  const { data, total, isLoading, isRefetching, isFetchingNextPage, hasNextPage, onEndReached, onRefetch } =
    source;
  const reachedEnd = useReachedEnd(isRefetching, noFetchMoreData ? nothing : onEndReached);
  const hasRecords = Boolean(data?.length);
  const isEmpty = !isLoading && !hasRecords;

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
        <AppListV2
          {...list}
          data={data}
          loading={isLoading}
          hideIndicator
          scrollEventThrottle={1.6}
          onEndReachedThreshold={0.2}
          onEndReached={reachedEnd}
          onRefresh={noRefetchData ? undefined : () => void onRefetch()}
          ListNoDataComponent={ListEmptyComponent}
          ListHeaderComponent={
            !isLoading && hasRecords
              ? ListHeaderComponent?.(
                  ListHeaderKey ? source[ListHeaderKey as keyof typeof source] : undefined,
                )
              : null
          }
          ListFooterComponent={
            <>
              {isFetchingNextPage ? shimmerCard?.({ index: 0 }) : null}
              {isLoading && loadingCard ? placeholders() : gap}
            </>
          }
          ListFooterComponentStyle={isLoading ? { flex: 1 } : undefined}
        />
      )}
    </>
  );
}

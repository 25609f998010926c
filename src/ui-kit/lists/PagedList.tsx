import {
  type ComponentProps,
  type ReactElement,
  type ReactNode,
  useCallback,
  useDeferredValue,
  useState,
  useEffect,
  useEffectEvent,
  useRef,
} from 'react';
import {
  type GestureResponderHandlers,
  StyleSheet,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { across } from '@/foundation/look';
import { height, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { Afterwards } from '@/ui-kit/view/Afterwards';
import { PlainView } from '@/ui-kit/view/Plain';
import { Row } from '@/ui-kit/view/Row';
import { AppList } from './AppList';
import { ListFooter } from './ListFooter';
import { ListNote } from './ListNote';
import { LoadProblem } from './LoadProblem';
import { emptyIcon } from './note-icons';
import { useRefresh } from './use-refresh';

/** What a list needs of its query. Every paged accessor gives it; an ordinary query has no further pages. */
export type Pages<Item> = {
  data: readonly Item[] | undefined;
  isError: boolean;
  /** Waits for a connection. */
  isPaused: boolean;
  isRefetching: boolean;
  refetch: () => unknown;
  /** Reads the list from its first page on; without it a pull reads all loaded pages again. */
  refresh?: () => unknown;
  hasNextPage?: boolean;
  isFetchingNextPage?: boolean;
  isFetchNextPageError?: boolean;
  fetchNextPage?: () => unknown;
};

/** One line of the list: as many records as there are columns. */
type Line<Item> = { key: string; index: number; items: readonly Item[] };

interface LineProps<Item> {
  line: Line<Item>;
  columns: number;
  renderItem: (row: { item: Item; index: number }) => ReactElement | null;
  /** Stands above the line that begins with the record at this place, across all columns. */
  renderAbove?: (index: number) => ReactNode;
  /** Around each line: its distance to the edges and to the next one. */
  lineStyle?: StyleProp<ViewStyle>;
}

interface EndingProps<Item> {
  pages: Pages<Item>;
  /** In place of the rows until the first page is there. */
  placeholder?: ReactNode;
  /** In place of the rows when there are none. */
  empty?: ReactNode;
  /** Own words for a list that couldn't be loaded. */
  problem?: { title: string; hint?: string };
  /** Below the last row, in place of the spinner for the next page and the word that the list ends. */
  footer?: ReactNode;
  /** Kept free below the last row, for a bar that floats over it: points of the design canvas. */
  room?: number;
}

type KitList<Item> = ComponentProps<typeof AppList<Line<Item>>>;

export type PagedListProps<Item> = Omit<LineProps<Item>, 'line' | 'columns'> &
  EndingProps<Item> & {
    /** The record's id unless it is given. */
    keyExtractor?: (item: Item, index: number) => string;
    /** For cards, which stand two by two in wide windows; small ones as many side by side as are given. */
    inColumns?: boolean | number;
    /** Pulling the list down does nothing. */
    noRefresh?: boolean;
    endingStyle?: StyleProp<ViewStyle>;
  } & Pick<
    KitList<Item>,
    | 'ref'
    | 'style'
    | 'contentContainerStyle'
    | 'ItemSeparatorComponent'
    | 'ListHeaderComponent'
    | 'ListHeaderComponentStyle'
    | 'ExternalFlatList'
    | 'animated'
    | 'gestureHandler'
    | 'hideIndicator'
    | 'initialNumToRender'
    | 'itemLayoutAnimation'
    | 'keyboardShouldPersistTaps'
    | 'onEndReachedThreshold'
    | 'onScroll'
    | 'scrollEventThrottle'
    | 'scrollEnabled'
    | keyof GestureResponderHandlers
  >;

/** Below the last row, in points of the design canvas. */
const ROOM = 16;

/** A list that loads page after page and says so when it waits, fails or has nothing. */
export function PagedList<Item>(props: PagedListProps<Item>) {
  const { pages, renderItem, renderAbove, lineStyle, keyExtractor = idOf, inColumns = false } = props;
  const { placeholder, empty, problem, footer, room, noRefresh = false, endingStyle, ref, ...list } = props;
  const { isBigScreen } = useIsBigScreen();
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const covered = height(room ?? ROOM) + bottom + sessionCard;
  const columns = typeof inColumns === 'number' ? inColumns : inColumns && isBigScreen ? 2 : 1;
  const [linesOf] = useState(makeLines<Item>);
  const lines = useGrowingLines(linesOf(pages.data ?? [], columns, keyExtractor));
  // Another function would draw every row anew.
  const drawLine = useCallback(
    ({ item: line }: { item: Line<Item> }) => (
      <PagedLine
        line={line}
        columns={columns}
        renderItem={renderItem}
        renderAbove={renderAbove}
        lineStyle={lineStyle}
      />
    ),
    [columns, renderItem, renderAbove, lineStyle],
  );
  const refresh = useRefresh(async () => void (await (pages.refresh ?? pages.refetch)()));
  const reachedEnd = useReachedEnd(pages.isRefetching, () => {
    if (pages.data && pages.hasNextPage && !pages.isFetchingNextPage) void pages.fetchNextPage?.();
  });

  return (
    <AppList
      {...list}
      // A browser that brings what has the focus into sight doesn’t leave it behind what floats.
      style={[{ scrollPaddingBottom: covered } as object, list.style]}
      key={columns}
      ref={ref}
      data={lines}
      keyExtractor={keyOfLine}
      renderItem={drawLine}
      // The ending speaks for a list without rows.
      loading
      ListFooterComponentStyle={[styles.ending, { paddingBottom: sessionCard }, endingStyle]}
      ListFooterComponent={
        <Ending
          pages={pages}
          placeholder={placeholder}
          empty={empty}
          problem={problem}
          footer={footer}
          room={room}
        />
      }
      onEndReached={reachedEnd}
      // Without a connection a reload can last for ever.
      refreshing={refresh.isRefreshing && !pages.isPaused}
      onRefresh={noRefresh ? undefined : refresh.onRefresh}
    />
  );
}

function PagedLine<Item>({ line, columns, renderItem, renderAbove, lineStyle }: LineProps<Item>) {
  const { items, index } = line;
  const above = renderAbove?.(index);
  const content =
    columns === 1 ? (
      renderItem({ item: items[0]!, index })
    ) : (
      <Row style={styles.columns}>
        {Array.from({ length: columns }, (_, column) => (
          // By record: one that moves up into the place of another doesn't take over its open sheets.
          <View key={`${column} ${idOf(items[column], column)}`} style={styles.cell}>
            {column < items.length ? renderItem({ item: items[column]!, index: index + column }) : null}
          </View>
        ))}
      </Row>
    );
  if (!above && !lineStyle) return content;
  return (
    <PlainView style={lineStyle}>
      {above}
      {content}
    </PlainView>
  );
}

/** What stands below the rows, or in their place while there are none. */
function Ending<Item>({ pages, placeholder, empty, problem, footer, room = ROOM }: EndingProps<Item>) {
  const { data, isError, isPaused, hasNextPage, isFetchingNextPage = false, isFetchNextPageError } = pages;
  const { bottom } = useCustomInsets();
  const hasFailed = isError || isPaused;
  // That there was nothing the last time says little when it can't be read now.
  if (!data || (!data.length && hasFailed)) {
    // A reply often comes before a placeholder could be drawn.
    if (!hasFailed || pages.isRefetching) return <Afterwards>{placeholder ?? <AppLoading />}</Afterwards>;
    return <LoadProblem {...problem} isOffline={isPaused} onRetry={() => void pages.refetch()} />;
  }
  if (!data.length) {
    return empty === undefined ? <ListNote icon={emptyIcon} title={strings.noResult} /> : empty;
  }
  if (footer !== undefined && !isFetchNextPageError) return footer;
  // A list that came whole needs no word about its end.
  if (hasNextPage === undefined) return <View style={{ height: height(room) + bottom }} />;
  return (
    <ListFooter
      isFetchingNextPage={isFetchingNextPage}
      showEndMessage={!hasNextPage}
      isOffline={isPaused}
      onRetry={isFetchNextPageError ? () => void pages.fetchNextPage?.() : undefined}
      room={room}
    />
  );
}

function idOf(item: unknown, index: number) {
  const { _id, id } = Object(item) as { _id?: unknown; id?: unknown };
  return String(_id ?? id ?? index);
}

const keyOfLine = ({ key }: { key: string }) => key;

/** Gives lines back as they were if they hold the same, so that a new page draws only what it brings. */
function makeLines<Item>() {
  let lines: Line<Item>[] = [];
  return (data: readonly Item[], columns: number, keyOf: (item: Item, index: number) => string) => {
    const keys = new Set<string>();
    const next = Array.from({ length: Math.ceil(data.length / columns) }, (_, at) => {
      const index = at * columns;
      const items = data.slice(index, index + columns);
      const id = keyOf(items[0]!, index);
      // A record comes twice when others were added between two pages.
      const key = keys.has(id) ? `${id} ${index}` : id;
      keys.add(key);
      const before = lines[at];
      const isSame = before?.key === key && before.items.length === items.length;
      return isSame && items.every((item, column) => item === before.items[column])
        ? before
        : { key, index, items };
    });
    if (next.length !== lines.length || next.some((line, at) => line !== lines[at])) lines = next;
    return lines;
  };
}

/** A new page of the same list is drawn in the pauses of the scrolling that has called for it; all else at once. */
function useGrowingLines<Item>(lines: Line<Item>[]) {
  const drawn = useDeferredValue(lines);
  const isNextPage = drawn.length > 0 && drawn.length < lines.length && drawn[0] === lines[0];
  return isNextPage ? drawn : lines;
}

/**
 * A list tells only once that its end has come near, and nothing is loaded there while the list reloads. So an end that
 * is reached meanwhile counts when the reload is over; a short list would otherwise stay at its first page.
 */
export function useReachedEnd(isReloading: boolean, loadMore: () => void) {
  const isMissed = useRef(false);
  const catchUp = useEffectEvent(() => {
    if (isMissed.current) loadMore();
    isMissed.current = false;
  });
  useEffect(() => {
    if (!isReloading) catchUp();
  }, [isReloading]);

  return () => {
    isMissed.current = isReloading;
    if (!isReloading) loadMore();
  };
}

const styles = StyleSheet.create({
  columns: { gap: across.edge },
  cell: { flex: 1 },
  /** Few rows leave no gap to what lies behind the list. */
  ending: { flexGrow: 1 },
});

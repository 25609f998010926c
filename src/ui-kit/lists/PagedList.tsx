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
import { useAfter } from '@/foundation/here';
import { across } from '@/foundation/look';
import { height, useCustomInsets, useIsBigScreen } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { useLiveWindow } from '@/platform/window';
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

/** What a list needs from its query. Every paged accessor has it. An ordinary query has no further pages. */
export type Pages<Item> = {
  data: readonly Item[] | undefined;
  isError: boolean;
  /** The query waits for a connection. */
  isPaused: boolean;
  isRefetching: boolean;
  refetch: () => unknown;
  /** Reads the list from its first page. If missing, a pull reads all loaded pages again. */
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
  /** Drawn across all columns, above the line that begins with the record at this place. */
  renderAbove?: (index: number) => ReactNode;
  /** The style of each line: its distance to the edges and to the next line. */
  lineStyle?: StyleProp<ViewStyle>;
}

interface EndingProps<Item> {
  pages: Pages<Item>;
  /** Shown until the first page is there. */
  placeholder?: ReactNode;
  /** Shown if there are no rows. */
  empty?: ReactNode;
  /** Replaces the usual words if the list can't be loaded. */
  problem?: { title: string; hint?: string };
  /** Stands below the last row, instead of the spinner for the next page and the note about the end. */
  footer?: ReactNode;
  /** Room below the last row for a bar that floats over it, in points of the design. */
  room?: number;
}

type KitList<Item> = ComponentProps<typeof AppList<Line<Item>>>;

export type PagedListProps<Item> = Omit<LineProps<Item>, 'line' | 'columns'> &
  EndingProps<Item> & {
    /** If missing, the record's id is used. */
    keyExtractor?: (item: Item, index: number) => string;
    /** For cards, which stand two by two in wide windows. A number puts as many side by side. */
    inColumns?: boolean | number;
    /** The list can't be pulled down to load it again. */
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
    | 'stickyHeaderIndices'
    | 'StickyHeaderComponent'
    | 'ExternalFlatList'
    | 'animated'
    | 'gestureHandler'
    | 'hideIndicator'
    | 'initialNumToRender'
    | 'itemLayoutAnimation'
    | 'onEndReachedThreshold'
    | 'onScroll'
    | 'scrollEventThrottle'
    | 'scrollEnabled'
    | keyof GestureResponderHandlers
  >;

/** The room below the last row, in points of the design. */
const ROOM = 16;

/** A list that loads page after page. It says so when it waits, fails or is empty. */
export function PagedList<Item>(props: PagedListProps<Item>) {
  const { pages, renderItem, renderAbove, lineStyle, keyExtractor = idOf, inColumns = false } = props;
  const { placeholder, empty, problem, footer, room, noRefresh = false, endingStyle, ref, ...list } = props;
  const { isBigScreen } = useIsBigScreen();
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const covered = height(room ?? ROOM) + bottom + sessionCard;
  // The ending of a list with rows keeps the rest free itself. What a list without rows says would lie under the card.
  const under = sessionCard && !pages.data?.length ? covered : sessionCard;
  const columns = typeof inColumns === 'number' ? inColumns : inColumns && isBigScreen ? 2 : 1;
  const [linesOf] = useState(makeLines<Item>);
  const lines = useGrowingLines(linesOf(pages.data ?? [], columns, keyExtractor));
  // If this function changed, all rows would be drawn again.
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
      // Keeps a focused row clear of what floats over the list.
      style={[{ scrollPaddingBottom: covered } as object, list.style]}
      key={columns}
      ref={ref}
      data={lines}
      keyExtractor={keyOfLine}
      renderItem={drawLine}
      // If there are no rows, the ending says why.
      loading
      ListFooterComponentStyle={[styles.ending, { paddingBottom: under }, endingStyle]}
      ListFooterComponent={
        <>
          <EndOfRows count={lines.length} onSeen={reachedEnd} />
          <Ending
            pages={pages}
            placeholder={placeholder}
            empty={empty}
            problem={problem}
            footer={footer}
            room={room}
          />
        </>
      }
      onEndReached={reachedEnd}
      // Without a connection a reload may never end.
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
          // The record's key: another record that moves up into this place must not get the open sheets.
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

/** Stands below the rows, or replaces them if there are none. */
function Ending<Item>({ pages, placeholder, empty, problem, footer, room = ROOM }: EndingProps<Item>) {
  const { data, isError, isPaused, hasNextPage, isFetchingNextPage = false, isFetchNextPageError } = pages;
  const { bottom } = useCustomInsets();
  const hasFailed = isError || isPaused;
  // If the list can't be read now, it says little that it was empty the last time.
  if (!data || (!data.length && hasFailed)) {
    // The reply often comes before a placeholder could be drawn, so that comes later.
    if (!hasFailed || pages.isRefetching) return <Afterwards>{placeholder ?? <AppLoading />}</Afterwards>;
    return <LoadProblem {...problem} isOffline={isPaused} onRetry={() => void pages.refetch()} />;
  }
  if (!data.length) {
    return empty === undefined ? <ListNote icon={emptyIcon} title={strings.noResult} /> : empty;
  }
  if (footer !== undefined && !isFetchNextPageError) return footer;
  // A list that came in one reply doesn't need to say that it has ended.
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

/** Returns the earlier lines if they have the same records, so that a new page only draws its own lines. */
function makeLines<Item>() {
  let lines: Line<Item>[] = [];
  return (data: readonly Item[], columns: number, keyOf: (item: Item, index: number) => string) => {
    const keys = new Set<string>();
    const next = Array.from({ length: Math.ceil(data.length / columns) }, (_, at) => {
      const index = at * columns;
      const items = data.slice(index, index + columns);
      const id = keyOf(items[0]!, index);
      // A record can come twice, if others were added between two pages.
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

/** A new page is drawn in the pauses of the scrolling that asked for it. Other changes come at once. */
function useGrowingLines<Item>(lines: Line<Item>[]) {
  const drawn = useDeferredValue(lines);
  const isNextPage = drawn.length > 0 && drawn.length < lines.length && drawn[0] === lines[0];
  return isNextPage ? drawn : lines;
}

/**
 * A list reports its end only once, and can't load more while it reloads. So an end that is reached meanwhile
 * counts after the reload. Otherwise a short list would stay at its first page.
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

/** Milliseconds after which new rows stand in their places. */
const PLACED = 300;

/**
 * A phone's list reports its end once for each height, and keeps its height while all rows fit on the screen. On a
 * tablet it would stay at its first page.
 */
function EndOfRows({ count, onSeen }: { count: number; onSeen: () => void }) {
  const mark = useRef<View>(null);
  const window = useLiveWindow();
  const look = () =>
    mark.current?.measureInWindow((_x, y) => {
      if (y < window.height) onSeen();
    });
  useAfter(isPhoneApp && count ? PLACED : undefined, look, [count]);
  return <View ref={mark} collapsable={false} />;
}

const styles = StyleSheet.create({
  columns: { gap: across.edge },
  cell: { flex: 1 },
  /** If there are few rows, the ending covers what lies behind the list. */
  ending: { flexGrow: 1 },
});

import {
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentType,
  type Ref,
  useEffectEvent,
  useImperativeHandle,
  type RefObject,
} from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { BrowserRow, USUAL_HEIGHT } from './BrowserRow';
import { drawPart } from './draw-part';
import { FlatLists } from './FlatLists';
import { ROWS_ALL_DRAWN } from './list-settings';
import { type BuiltInListProps, type ListHandle } from './list-types';
import { RefreshControl } from './RefreshControl';
import { RowTurns } from './row-turns';
import { visiblePartObserver } from './visible-part';

/** For lists that run sideways or upwards, or report what is visible. They are short. */
export function BuiltInList<Item>(props: BuiltInListProps<Item>) {
  const isOrdinary =
    !props.horizontal &&
    !props.inverted &&
    !props.onViewableItemsChanged &&
    !props.viewabilityConfigCallbackPairs;
  return isOrdinary ? <BrowserList {...props} /> : <FlatLists {...props} />;
}

/** Rows that are drawn together with the list, unless it asks for fewer. */
const FIRST_ROWS = 12;

function scrollView(animated: boolean, gestureHandler: boolean) {
  if (animated) return Animated.ScrollView;
  return gestureHandler ? GestureScrollView : ScrollView;
}

/** The rows have a frame of their own. Its style arranges them as if they stood right in the content. */
function rowsStyle(contentStyle: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  const { alignItems, gap, rowGap = gap } = StyleSheet.flatten(contentStyle) ?? {};
  // In a plain column of blocks, browsers need half the time when a row comes or goes.
  return !alignItems && !rowGap ? styles.blocks : [styles.rows, { alignItems, rowGap }];
}

/**
 * The vertical list for browsers. The platform's list draws its rows again while it scrolls, and drops frames
 * on slow machines. Here the browser scrolls, and this only tells the rows when to be drawn.
 */
function BrowserList<Item>(props: BuiltInListProps<Item>) {
  const {
    data,
    loading = false,
    renderItem,
    keyExtractor,
    extraData,
    numColumns: columns = 1,
    columnWrapperStyle,
    ItemSeparatorComponent,
    ListHeaderComponent,
    ListHeaderComponentStyle,
    ListFooterComponent,
    ListFooterComponentStyle,
    ListEmptyComponent,
    stickyHeaderIndices,
    onEndReached,
    onEndReachedThreshold,
    itemLayoutAnimation,
    animated = false,
    gestureHandler = false,
    initialNumToRender = FIRST_ROWS,
    refreshControl,
    onRefresh,
    refreshing,
    progressViewOffset,
    ref,
    ...rest
  } = props;
  const pull = refreshControl?.props;
  const items = data ?? [];
  const count = Math.ceil(items.length / columns);
  const isLong = count > ROWS_ALL_DRAWN;
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const attach = (node: unknown) => setScroller(node as HTMLElement | null);
  const rowsFrame = useRef<HTMLElement>(null);

  const [turns] = useState(() => new RowTurns());
  useEffect(() => {
    if (scroller) return turns.start(scroller);
  }, [scroller, turns]);

  // The first rows are measured, to know how much room the others need.
  const first = Math.min(initialNumToRender, FIRST_ROWS);
  const hasMore = count > first;
  useLayoutEffect(() => {
    const next = rowsFrame.current && rowIn(rowsFrame.current, first);
    if (!hasMore || !next) return;
    rowsFrame.current?.style.setProperty(USUAL_HEIGHT, `${next.offsetTop / first}px`);
  }, [hasMore, first]);

  const end = useEndReached({ scroller, count, threshold: onEndReachedThreshold ?? 0.5, onEndReached });
  useListHandle(ref, { scroller, rowsFrame, columns, isLong });

  const headers = ListHeaderComponent ? 1 : 0;
  const sticky = new Set(stickyHeaderIndices);
  const rows = Array.from({ length: count }, (_, line) => {
    const index = line * columns;
    return (
      <BrowserRow
        key={keyExtractor?.(items[index] as Item, index) ?? index}
        isFirst={line < first}
        join={turns.join}
        data={items}
        index={index}
        columns={columns}
        columnStyle={columnWrapperStyle}
        renderItem={renderItem!}
        extraData={extraData}
        separator={ItemSeparatorComponent}
        style={sticky.has(headers + line) && styles.stuck}
        layout={itemLayoutAnimation}
      />
    );
  });
  // For each row that is drawn, browsers look at all its neighbours. So a long list has several frames.
  const together = stickyHeaderIndices || itemLayoutAnimation ? count : ROWS_ALL_DRAWN;
  const frameStyle = rowsStyle(rest.contentContainerStyle);
  // The room at the end is for what floats there. A focused row mustn’t stop behind it.
  const { paddingBottom } = StyleSheet.flatten(rest.contentContainerStyle) ?? {};
  const List = scrollView(animated, gestureHandler) as ComponentType<ScrollViewProps & { ref: Ref<unknown> }>;

  return (
    <RefreshControl
      refreshing={refreshing ?? pull?.refreshing ?? false}
      onRefresh={onRefresh ?? pull?.onRefresh}
      progressViewOffset={progressViewOffset ?? pull?.progressViewOffset}
      inviting={!loading && !items.length}
      style={rest.style}
    >
      <List
        scrollEventThrottle={16}
        {...rest}
        style={[{ scrollPaddingBottom: paddingBottom } as object, rest.style]}
        ref={attach}
      >
        {ListHeaderComponent ? (
          <View style={[ListHeaderComponentStyle, sticky.has(0) && styles.stuck]}>
            {drawPart(ListHeaderComponent, {})}
          </View>
        ) : null}
        {count > 0 ? (
          <View ref={rowsFrame as Ref<never>} style={frameStyle}>
            {Array.from({ length: Math.ceil(count / together) }, (_, group) => (
              <View key={group} style={frameStyle}>
                {rows.slice(group * together, (group + 1) * together)}
              </View>
            ))}
          </View>
        ) : null}
        {items.length ? null : drawPart(ListEmptyComponent, {})}
        {ListFooterComponent ? (
          <View style={ListFooterComponentStyle}>{drawPart(ListFooterComponent, {})}</View>
        ) : null}
        <View ref={end as Ref<never>} style={styles.end} />
      </List>
    </RefreshControl>
  );
}

interface EndOptions {
  scroller: HTMLElement | null;
  /** The number of rows. When it changes, the end is a new one. */
  count: number;
  /** The distance from the end at which to report it, in visible lengths. */
  threshold: number;
  onEndReached?: ((info: { distanceFromEnd: number }) => void) | null;
}

/** Reports each time when the end of the list comes near. Returns a reference for a mark at that end. */
function useEndReached({ scroller, count, threshold, onEndReached }: EndOptions) {
  const end = useRef<HTMLElement>(null);
  const reached = useEffectEvent(({ boundingClientRect: mark, rootBounds }: IntersectionObserverEntry) => {
    const { top = 0, height = 0 } = rootBounds ?? {};
    const visibleEnd = top + height / (1 + threshold);
    onEndReached?.({ distanceFromEnd: Math.max(0, mark.bottom - visibleEnd) });
  });
  const isWatching = Boolean(onEndReached) && count > 0;

  useEffect(() => {
    if (!scroller || !end.current || !isWatching) return;
    const margin = `0px 0px ${threshold * 100}% 0px`;
    const observer = visiblePartObserver(scroller, margin, (changes) => {
      // Several changes may come at once, and the last is the latest.
      const mark = changes.at(-1);
      if (mark?.isIntersecting) reached(mark);
    });
    observer?.observe(end.current);
    return () => observer?.disconnect();
  }, [scroller, isWatching, count, threshold]);
  return end;
}

interface HandleOptions {
  scroller: HTMLElement | null;
  rowsFrame: RefObject<HTMLElement | null>;
  columns: number;
  /** If the list is long, distant rows aren't drawn. */
  isLong: boolean;
}

/** The rows are in frames, which are in the outer frame. */
const rowIn = (frame: HTMLElement, line: number) =>
  frame.querySelectorAll<HTMLElement>(':scope > * > *')[line];

/** Gives the screen the functions that scroll its list. */
function useListHandle(
  ref: Ref<ListHandle> | undefined,
  { scroller, rowsFrame, columns, isLong }: HandleOptions,
) {
  useImperativeHandle(ref, () => {
    const scrollTo = (top: number, isAnimated = true) => {
      if (!scroller) return;
      // On a long way the browser would draw all rows that it passes, and their heights move the target.
      const isFar = isLong && Math.abs(top - scroller.scrollTop) > 2 * scroller.clientHeight;
      // Not `scrollTo`: the platform replaces the element's own by another one.
      scroller.scroll({ top, behavior: isAnimated && !isFar ? 'smooth' : 'instant' });
    };
    return {
      scrollToOffset: ({ offset, animated }) => scrollTo(offset, animated ?? true),
      scrollToEnd: (options) => scrollTo(scroller?.scrollHeight ?? 0, options?.animated ?? true),
      scrollToIndex: ({ index, animated, viewOffset = 0, viewPosition = 0 }) => {
        const row = rowsFrame.current && rowIn(rowsFrame.current, Math.floor(index / columns));
        if (!scroller || !row) return;
        const below = row.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
        const spare = (scroller.clientHeight - row.clientHeight) * viewPosition;
        scrollTo(scroller.scrollTop + below - viewOffset - spare, animated ?? true);
      },
      getScrollableNode: () => scroller,
      flashScrollIndicators: () => {},
    };
  });
}

const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch' },
  blocks: { display: 'block' } as unknown as ViewStyle,
  stuck: { position: 'sticky', top: 0, zIndex: 10 } as unknown as ViewStyle,
  end: { position: 'absolute', bottom: 0, width: 1, height: 1 },
});

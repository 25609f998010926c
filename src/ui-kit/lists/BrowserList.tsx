/*
 * Draws a vertical list inside one scroll view: header, rows, empty view, footer and a mark at the
 * end. Items are grouped into lines by the number of columns, and the count of lines decides how
 * the rows get drawn. Short lists add rows in steps, while long ones hand each row a shared
 * watcher that is started on the scrolling element. That element is kept in state, because the
 * watcher, the end mark and the list handle all depend on it.
 */
import {
  startTransition,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  type ComponentType,
  type Ref,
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
import { ROWS_ALL_DRAWN } from './list-settings';
import { type BuiltInListProps } from './list-types';
import { NearRows } from './near-rows';
import { RefreshControl } from './RefreshControl';
import { useEndReached } from './use-end-reached';
import { useListHandle } from './use-list-handle';

/**
 * Also the number of rows that are measured for the usual height.
 */
const FIRST_ROWS = 12;
const MORE_ROWS = 8;

/**
 * If both are asked for, the animated one wins.
 */
function scrollView(animated: boolean, gestureHandler: boolean) {
  if (animated) return Animated.ScrollView;
  return gestureHandler ? GestureScrollView : ScrollView;
}

/** The rows stand in a frame of their own and follow the style of the content as if they stood right in it. */
function rowsStyle(contentStyle: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  // A missing `rowGap` takes the value of `gap`, but a `rowGap` of 0 stays 0. So a `gap` of 8
  // gives a flex column, and a style with neither gap nor `alignItems` gives blocks.
  const { alignItems, gap, rowGap = gap } = StyleSheet.flatten(contentStyle) ?? {};
  // A plain column of blocks takes the browser half the time when a row comes or goes.
  return !alignItems && !rowGap ? styles.blocks : [styles.rows, { alignItems, rowGap }];
}

/**
 * The vertical list of the browser. The list that comes with the platform's browser build redraws its rows while it
 * scrolls and drops frames on slow machines; here the browser scrolls by itself and tells the rows when to be drawn.
 */
export function BrowserList<Item>(props: BuiltInListProps<Item>) {
  // The `refreshControl` element is never rendered here. Its props only fill in where the list's
  // own are undefined, so an explicit null isn't replaced.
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
    refreshControl,
    onRefresh = refreshControl?.props.onRefresh,
    refreshing = refreshControl?.props.refreshing,
    progressViewOffset = refreshControl?.props.progressViewOffset,
    ref,
    ...rest
  } = props;
  const items = data ?? [];
  // The last line may be partly filled: 7 items in 3 columns make 3 lines.
  const count = Math.ceil(items.length / columns);
  const isLong = count > ROWS_ALL_DRAWN;
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  // State instead of a ref, so that the effects run again once the element exists.
  const attach = (node: unknown) => setScroller(node as HTMLElement | null);
  const rowsFrame = useRef<HTMLElement>(null);

  // Short lists are drawn whole, the later rows in pauses.
  const [due, setDue] = useState(FIRST_ROWS);
  // Each step triggers the next. A short list of 30 lines goes through 12, 20, 28 and 36, then
  // stops. As transitions, the steps give way to more urgent updates.
  useEffect(() => {
    if (!isLong && due < count) startTransition(() => setDue(due + MORE_ROWS));
  }, [isLong, due, count]);

  const [nearRows] = useState(() => new NearRows());
  useEffect(() => {
    if (isLong && scroller) return nearRows.start(scroller);
  }, [isLong, scroller, nearRows]);

  // The rows drawn first tell how much room to keep for the others.
  const hasMore = count > FIRST_ROWS;
  // Runs before the browser paints. The top of the thirteenth row is the height of the twelve
  // before it, so 960px gives 80px a row, separators and gaps included. With twelve rows or fewer
  // there is nothing to measure.
  useLayoutEffect(() => {
    const next = rowsFrame.current?.children[FIRST_ROWS];
    if (!hasMore || !(next instanceof HTMLElement)) return;
    rowsFrame.current?.style.setProperty(USUAL_HEIGHT, `${next.offsetTop / FIRST_ROWS}px`);
  }, [hasMore]);

  const end = useEndReached({ scroller, count, threshold: onEndReachedThreshold ?? 0.5, onEndReached });
  useListHandle(ref, { scroller, rowsFrame, columns, isLong });

  const headers = ListHeaderComponent ? 1 : 0;
  // Sticky indexes count the header as 0 if there is one, which moves the first row to 1.
  const sticky = new Set(stickyHeaderIndices);
  const rows = Array.from({ length: count }, (_, line) => {
    const index = line * columns;
    return (
      <BrowserRow
        key={keyExtractor?.(items[index] as Item, index) ?? index}
        isWaiting={line >= due}
        watch={isLong ? nearRows.watch : undefined}
        startsFar={isLong && line >= FIRST_ROWS}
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
  const List = scrollView(animated, gestureHandler) as ComponentType<ScrollViewProps & { ref: Ref<unknown> }>;

  return (
    <RefreshControl
      refreshing={refreshing ?? false}
      onRefresh={onRefresh ?? undefined}
      progressViewOffset={progressViewOffset}
      inviting={!loading && !items.length}
      style={rest.style}
    >
      <List scrollEventThrottle={16} {...rest} ref={attach}>
        {ListHeaderComponent ? (
          <View style={[ListHeaderComponentStyle, sticky.has(0) && styles.stuck]}>
            {drawPart(ListHeaderComponent, {})}
          </View>
        ) : null}
        {count > 0 ? (
          <View ref={rowsFrame as Ref<never>} style={rowsStyle(rest.contentContainerStyle)}>
            {rows}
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

/**
 * The casts are needed because the platform's style types know neither `block` nor `sticky`. The
 * end mark is positioned absolutely, so it adds no height to the content.
 */
const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch' },
  blocks: { display: 'block' } as unknown as ViewStyle,
  stuck: { position: 'sticky', top: 0, zIndex: 10 } as unknown as ViewStyle,
  end: { position: 'absolute', bottom: 0, width: 1, height: 1 },
});

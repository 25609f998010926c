import { useImperativeHandle, useState, type ComponentType, type Ref } from 'react';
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
import { BrowserRow } from './BrowserRow';
import { drawPart } from './draw-part';
import { type BuiltInListProps, type ListHandle } from './list-types';
import { RefreshControl } from './RefreshControl';
import { useEndReached } from './use-end-reached';
import { useRowSpan } from './use-row-span';

function scrollView(animated: boolean, gestureHandler: boolean) {
  if (animated) return Animated.ScrollView;
  return gestureHandler ? GestureScrollView : ScrollView;
}

/** The rows stand in a frame of their own and follow the style of the content as if they stood right in it. */
function rowsStyle(contentStyle: StyleProp<ViewStyle>, isLong: boolean): StyleProp<ViewStyle> {
  const { alignItems, gap, rowGap = gap } = StyleSheet.flatten(contentStyle) ?? {};
  // A plain column of blocks takes the browser half the time when a row comes or goes.
  return isLong && !alignItems && !rowGap ? styles.blocks : [styles.rows, { alignItems, rowGap }];
}

/**
 * The vertical list of the browser. The list that comes with the platform's browser build redraws its rows while it
 * scrolls and drops frames on slow machines; this one lets the browser scroll and only adds and removes rows.
 */
export function BrowserList<Item>(props: BuiltInListProps<Item>) {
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
  const count = Math.ceil(items.length / columns);
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const attach = (node: unknown) => setScroller(node as HTMLElement | null);

  const headers = ListHeaderComponent ? 1 : 0;
  const sticky = new Set(stickyHeaderIndices);
  const whole = stickyHeaderIndices?.some((child) => child >= headers) ?? false;
  const { first, last, before, after, isLong, isWhole, firstRow, topOf } = useRowSpan({
    count,
    whole,
    scroller,
  });
  useEndReached({
    scroller,
    isWhole: isWhole && count > 0,
    threshold: onEndReachedThreshold ?? 0.5,
    onEndReached,
  });

  useImperativeHandle(ref, (): ListHandle => {
    const scrollTo = (top: number, isAnimated = true) =>
      scroller?.scrollTo({ top, behavior: isAnimated ? 'smooth' : 'instant' });
    return {
      scrollToOffset: ({ offset, animated: isAnimated }) => scrollTo(offset, isAnimated ?? true),
      scrollToEnd: (options) => scrollTo(scroller?.scrollHeight ?? 0, options?.animated ?? true),
      scrollToIndex: ({ index, animated: isAnimated, viewOffset = 0, viewPosition = 0 }) => {
        const spare = (scroller?.clientHeight ?? 0) * viewPosition;
        scrollTo(topOf(Math.floor(index / columns)) - viewOffset - spare, isAnimated ?? true);
      },
      getScrollableNode: () => scroller,
      flashScrollIndicators: () => {},
    };
  });

  const rows = [];
  for (let line = first; line < last; line++) {
    const index = line * columns;
    const item = items[index] as Item;
    rows.push(
      <BrowserRow
        key={keyExtractor?.(item, index) ?? index}
        ref={line === first ? (firstRow as Ref<never>) : undefined}
        data={items}
        index={index}
        columns={columns}
        columnStyle={columnWrapperStyle}
        renderItem={renderItem!}
        extraData={extraData}
        separator={ItemSeparatorComponent}
        style={sticky.has(headers + line) && styles.stuck}
        layout={itemLayoutAnimation}
      />,
    );
  }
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
          <View style={rowsStyle(rest.contentContainerStyle, isLong)}>
            {before > 0 ? <View style={{ height: before }} /> : null}
            {rows}
            {after > 0 ? <View style={{ height: after }} /> : null}
          </View>
        ) : null}
        {items.length ? null : drawPart(ListEmptyComponent, {})}
        {ListFooterComponent ? (
          <View style={ListFooterComponentStyle}>{drawPart(ListFooterComponent, {})}</View>
        ) : null}
      </List>
    </RefreshControl>
  );
}

const styles = StyleSheet.create({
  rows: { alignSelf: 'stretch' },
  blocks: { display: 'block' } as unknown as ViewStyle,
  stuck: { position: 'sticky', top: 0, zIndex: 10 } as unknown as ViewStyle,
});

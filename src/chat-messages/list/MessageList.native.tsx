import { useEffect, useRef } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { FIRST_ROWS, justSent, type ListPlace, type MessageListProps, rowAt } from './message-rows';
import { useSpokenNews } from './use-spoken-news.native';

type ScrollReport = {
  contentOffset: { y: number };
  layoutMeasurement: { height: number };
  contentSize: { height: number };
};

function placeOf({ contentOffset, layoutMeasurement, contentSize }: ScrollReport): ListPlace {
  'worklet';
  return { y: contentOffset.y, visible: layoutMeasurement.height, content: contentSize.height };
}

/** The messages of a chat, from below upwards. */
export function MessageList(props: MessageListProps) {
  const { messages, renderItem, onEndReached, header, footer, empty, watcher } = props;
  useSpokenNews(messages, props.sender);
  const list = useRef<FlatList<ChatDisplayMessage>>(null);
  const sent = justSent(messages);
  useEffect(() => {
    if (sent) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [sent]);

  const onScroll = useAnimatedScrollHandler({
    onBeginDrag: (report) => watcher?.begin(placeOf(report)),
    onScroll: (report) => watcher?.move(placeOf(report)),
    onEndDrag: (report) => watcher?.end(placeOf(report)),
    onMomentumBegin: (report) => watcher?.glide(placeOf(report)),
    onMomentumEnd: () => watcher?.rest(),
  });

  const size = useRef({ visible: 0, content: 0 });
  const settle = (change: Partial<typeof size.current>) => {
    Object.assign(size.current, change);
    watcher?.settle({ ...size.current });
  };

  return (
    <Animated.FlatList
      ref={list}
      inverted
      data={messages}
      renderItem={({ index }) => renderItem(rowAt(messages, index))}
      keyExtractor={keyOf}
      initialNumToRender={FIRST_ROWS}
      // New messages don't move the older one that the patient is reading.
      maintainVisibleContentPosition={stayInPlace}
      onEndReached={onEndReached}
      onEndReachedThreshold={0.5}
      bounces={messages.length > 0}
      onScroll={onScroll}
      onLayout={({ nativeEvent }) => settle({ visible: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => settle({ content })}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      // React Native turns the whole list over. It turns this back by its style, which the contents don't take.
      ListEmptyComponent={empty ? <View style={styles.empty}>{empty}</View> : undefined}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const keyOf = ({ rowKey }: ChatDisplayMessage) => rowKey;
const stayInPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 40 };

const styles = StyleSheet.create({
  list: { flex: 1 },
  empty: { flexGrow: 1 },
  /** Few messages begin at the upper edge. */
  content: { flexGrow: 1, justifyContent: 'flex-end' },
});

import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type AnimatedRef,
  type SharedValue,
  useAnimatedScrollHandler,
} from 'react-native-reanimated';
import { PlaceholderContext } from '@/foundation/lazy';
import { down } from '@/foundation/look';

interface HomeScrollerProps {
  scroller?: AnimatedRef<Animated.ScrollView>;
  /** How far the contents are scrolled, and how much of them is in sight. */
  translateY: SharedValue<number>;
  contentHeight: SharedValue<number>;
  /** Between the header and the first row. */
  topRoom?: number;
  /** Room that the card at the bottom takes. */
  bottomRoom: number;
  children: ReactNode;
}

/** Rows of the home, one below the other. What still has to be fetched leaves its place empty. */
export function HomeScroller(props: HomeScrollerProps) {
  const { scroller, translateY, contentHeight, topRoom, bottomRoom, children } = props;
  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    translateY.set(contentOffset.y);
    contentHeight.set(layoutMeasurement.height);
  });

  // Coming back to the section begins at its top.
  useLayoutEffect(() => translateY.set(0), [translateY]);
  return (
    <Animated.ScrollView
      ref={scroller}
      // A browser that brings what has the focus into sight doesn’t leave it behind the card.
      style={{ scrollPaddingBottom: down.edge + bottomRoom } as object}
      onScroll={onScroll}
      scrollEventThrottle={16}
      // Where nothing scrolls, on a large tablet, this alone tells how much is in sight.
      onLayout={({ nativeEvent }) => contentHeight.set(nativeEvent.layout.height)}
      contentContainerStyle={[
        styles.content,
        { paddingTop: topRoom, paddingBottom: down.apart + bottomRoom },
      ]}
    >
      <PlaceholderContext value={null}>{children}</PlaceholderContext>
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ content: { gap: down.apart } });

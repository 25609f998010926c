/*
 * Moves a row of pages with a horizontal drag and settles it on a whole page. The parent owns the
 * position; the shared value `at` holds the place shown, fractions included. A drag writes to `at`
 * directly, and its end reports a new position, which comes back as a prop and starts the closing
 * animation.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLiveWindow } from '@/platform/window';

const turning = { duration: 350, easing: Easing.out(Easing.cubic) };

interface SwipedPagesProps {
  /**
   * Sets the last position that can be reached, so it has to match the number of children.
   */
  count: number;
  /** Of the page in view, from the left. */
  position: number;
  onPosition: (position: number) => void;
  children: ReactNode;
}

/** Pages of the window's width that follow the finger, one at a time. */
export function SwipedPages({ count, position, onPosition, children }: SwipedPagesProps) {
  const { width } = useLiveWindow();
  const at = useSharedValue(position);
  useEffect(() => at.set(withTiming(position, turning)), [at, position]);

  const swipe = Gesture.Pan()
    .activeOffsetX([-10, 10])
    .failOffsetY([-15, 15])
    .onUpdate(({ translationX }) => {
      // Dragging left gives a negative translation and so a higher position: 100 of 400 points to
      // the left on page 1 is 1.25.
      const wanted = position - translationX / width;
      // With three pages, a wanted 2.4 is held at 2, and a quarter of the rest is added: 2.1.
      const within = Math.min(Math.max(wanted, 0), count - 1);
      // Beyond the ends it gives way a little.
      at.set(within + (wanted - within) * 0.25);
    })
    .onEnd(({ translationX, velocityX }) => {
      // The speed counts as another 0.2 seconds of travel. At a width of 390 the limit is 130, so
      // 60 points left at 500 a second make -160 and turn the page.
      const thrown = translationX + velocityX * 0.2;
      const step = Math.abs(thrown) > width / 3 ? -Math.sign(thrown) : 0;
      const next = Math.min(Math.max(position + step, 0), count - 1);
      // An unchanged position wouldn't run the effect above, so the row has to be sent back from
      // here.
      if (next === position) at.set(withTiming(position, turning));
      else scheduleOnRN(onPosition, next);
    });

  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: -at.get() * width }] }), [width]);
  return (
    <GestureHandlerRootView style={styles.frame}>
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View collapsable={false} style={styles.frame}>
          <Animated.View style={[styles.row, moved]}>{children}</Animated.View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row' },
});

import { useEffect, useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import {
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { useIsBigScreen } from '@/foundation/sizing';
import { nextCollapse, restingCollapse } from './collapse';
import { pinnedShift, useHeldHeader } from './pinned';

/** Milliseconds without a movement that end a scroll. */
const PAUSE = 120;

/**
 * A header that leaves with the rows of its list, and returns when the list is scrolled up. Scrolling changes
 * no state. The list takes `onScroll` and `list`, the header within `style` and `onLayout`.
 */
export function useLeavingHeader() {
  const [frameHeight, setFrameHeight] = useState(0);
  const headerHeight = useSharedValue(0);
  const listHeight = useSharedValue(0);
  const scrollY = useSharedValue(0);
  const translateY = useSharedValue(0);
  const { isBigScreen } = useIsBigScreen();
  useEffect(() => {
    // With another number of columns the list starts at its top again, without reporting a scroll.
    scrollY.set(0);
    translateY.set(0);
  }, [isBigScreen, scrollY, translateY]);

  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y }, contentSize }) => {
    const height = headerHeight.get();
    const from = scrollY.get();
    // Browsers report the end of a scroll twice.
    if (y === from) return;
    const hasChanged = contentSize.height !== listHeight.get();
    listHeight.set(contentSize.height);
    if (hasChanged && y < from) {
      // The list has moved without the patient, so the header stays hidden.
      scrollY.set(y);
      return;
    }
    const collapsed = nextCollapse(translateY.get(), from, y, height);
    const rest = restingCollapse(collapsed, y, height, y < from);
    scrollY.set(y);
    translateY.set(collapsed);
    if (rest !== undefined) translateY.set(withDelay(PAUSE, withTiming(rest)));
  });
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: pinnedShift(scrollY.get(), translateY.get(), headerHeight.get()) }],
  }));
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    headerHeight.set(height);
    setFrameHeight(height);
  };

  return { scrollY, onScroll, onLayout, height: frameHeight, ...useHeldHeader(frameHeight, style) };
}

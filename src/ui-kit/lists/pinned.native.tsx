import { type PropsWithChildren, type Ref, useState } from 'react';
import { type View, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

/** How far the header is moved down from its place in the list. */
export function pinnedShift(offset: number, collapsed: number, _height: number) {
  'worklet';
  return Math.max(0, offset - Math.max(0, collapsed));
}

type FrameProps = PropsWithChildren<{ ref: Ref<View>; onLayout: ViewProps['onLayout'] }>;

/**
 * The header moves against the scrolling with its whole frame. Android drops whatever has scrolled out by its frame, and
 * neither phone passes a touch on to what has left it.
 */
export function useHeldHeader(_height: number, style: AnimatedStyle<ViewStyle>) {
  const [StickyHeaderComponent] = useState(() => ({ ref, onLayout, children }: FrameProps) => (
    <Animated.View ref={ref as never} onLayout={onLayout} collapsable={false} style={[{ zIndex: 1 }, style]}>
      {children}
    </Animated.View>
  ));
  return { style: undefined, list: { stickyHeaderIndices: [0], StickyHeaderComponent } };
}

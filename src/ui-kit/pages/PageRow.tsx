import { Children, type ReactNode, type RefObject, use, useEffect, useRef, useState } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { maxScreenWidth } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { useLiveWindow } from '@/platform/window';
import { clipped } from '@/ui-kit/view/clipped';
import { InView } from '@/ui-kit/view/in-view';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';
import { focusWithin } from './focus-within';
import { useSidewaysTurn } from './use-sideways-turn';

interface PageRowProps {
  /** The place of the page in view. */
  index: number;
  /**
   * Lets fingers turn the pages, one at a time. Called first: the row only moves on if the host changes
   * `index`, for instance if nothing is missing. Keys and screen readers need a button too.
   */
  onSwipe?: (index: number) => void;
  /** Follows the row while it moves, for marks outside of it. 0.5 is halfway to the second page. */
  position?: SharedValue<number>;
  /** One `Page` each. */
  children: ReactNode;
}

const stay = () => {};

/** Pages side by side, in the direction of reading. Each is as wide as the row. */
export function PageRow({ index, onSwipe, position: given, children }: PageRowProps) {
  const rtl = useRtl();
  const window = useLiveWindow();
  const [measured, setMeasured] = useState<number>();
  const width = measured ?? window.width;
  const count = Children.toArray(children).length;
  const { position, swipe } = useSidewaysTurn({
    index,
    count,
    distance: width,
    most: 1,
    onTurn: onSwipe ?? stay,
    position: given,
  });
  const moved = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * (rtl ? width : -width) }] }),
    [rtl, width],
  );

  // As wide as all pages together, since on Android a field outside its parent gets no touches.
  const direction = rtl ? 'row-reverse' : 'row';
  const row = (
    <Animated.View style={[styles.row, { flexDirection: direction, width: width * count }, moved]}>
      {children}
    </Animated.View>
  );
  return (
    <View
      onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width || undefined)}
      style={[styles.frame, { alignItems: rtl ? 'flex-end' : 'flex-start' }]}
    >
      {onSwipe ? (
        <GestureHandlerRootView style={styles.whole}>
          <GestureDetector gesture={swipe} touchAction="pan-y">
            <View collapsable={false} style={[styles.whole, { alignItems: rtl ? 'flex-end' : 'flex-start' }]}>
              {row}
            </View>
          </GestureDetector>
        </GestureHandlerRootView>
      ) : (
        row
      )}
    </View>
  );
}

interface PageProps {
  isActive: boolean;
  /** Takes the focus when it comes into view, for keys and screen readers. Not if it focuses a field. */
  takesFocus?: boolean;
  /** Where screen readers of phones begin, if not at the top. */
  beginsAt?: RefObject<Text | null>;
  /** Takes the whole width of a wide screen, as for cards in columns. */
  isWide?: boolean;
  children: ReactNode;
}

/** A page that is out of view keeps its entries, but can't be reached by fingers, keys and screen readers. */
export function Page({ isActive, takesFocus = false, beginsAt, isWide = false, children }: PageProps) {
  // Otherwise a browser could focus its fields, and would scroll them into view.
  const page = useOutOfReach(!isActive);
  const wasActive = useRef(isActive);
  useEffect(() => {
    const beginning = isPhoneApp ? beginsAt?.current : undefined;
    if (takesFocus && isActive && !wasActive.current) focusWithin(beginning ?? page.current);
    wasActive.current = isActive;
  }, [isActive, takesFocus, page, beginsAt]);
  return (
    <View
      ref={page}
      collapsable={false}
      aria-hidden={!isActive}
      importantForAccessibility={isActive ? 'auto' : 'no-hide-descendants'}
      pointerEvents={isActive ? 'auto' : 'none'}
      style={styles.page}
    >
      <InView value={use(InView) && isActive}>
        <View style={[styles.column, isWide && styles.wide]}>{children}</View>
      </InView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, ...clipped },
  whole: { flex: 1, alignSelf: 'stretch' },
  row: { flex: 1 },
  page: { flex: 1, alignItems: 'center' },
  // On a wide screen the pages keep the width that they have on a phone.
  column: { flex: 1, width: '100%', maxWidth: maxScreenWidth },
  wide: { maxWidth: '100%' },
});

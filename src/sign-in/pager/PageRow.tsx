import { type ReactNode, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { maxScreenWidth } from '@/foundation/sizing';
import { useLiveWindow } from '@/platform/window';
import { clipped } from '@/ui-kit/view/clipped';
import { focusWithin } from './focus-within';

/** Pages side by side, in the direction of reading. They move only when the host says so, never by a swipe. */
export function PageRow({ index, children }: { index: number; children: ReactNode }) {
  const rtl = useRtl();
  const { width } = useLiveWindow();
  const position = useDerivedValue(() => withTiming(index, { duration: 250 }), [index]);
  const moved = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * (rtl ? width : -width) }] }),
    [rtl, width],
  );
  return (
    <View style={styles.frame}>
      <Animated.View style={[styles.row, { flexDirection: rtl ? 'row-reverse' : 'row' }, moved]}>
        {children}
      </Animated.View>
    </View>
  );
}

interface PageProps {
  isActive: boolean;
  /** Goes on from the page before by keyboard and screen reader. Pages with a field of their own choice do without. */
  takesFocus?: boolean;
  children: ReactNode;
}

/** A page out of view keeps what was entered and is out of reach of fingers, keys and screen readers. */
export function Page({ isActive, takesFocus = false, children }: PageProps) {
  const { width } = useLiveWindow();
  const page = useRef<View>(null);
  const wasActive = useRef(isActive);
  useLayoutEffect(() => {
    // A browser would still move the focus to its fields and scroll it into view.
    const element = page.current as Partial<Element> | null;
    element?.toggleAttribute?.('inert', !isActive);
  }, [isActive]);
  useEffect(() => {
    if (takesFocus && isActive && !wasActive.current) focusWithin(page.current);
    wasActive.current = isActive;
  }, [isActive, takesFocus]);
  return (
    <View
      ref={page}
      aria-hidden={!isActive}
      importantForAccessibility={isActive ? 'auto' : 'no-hide-descendants'}
      pointerEvents={isActive ? 'auto' : 'none'}
      style={[styles.page, { width }]}
    >
      <View style={styles.column}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, ...clipped },
  row: { flex: 1 },
  page: { flexShrink: 0, alignItems: 'center' },
  // On a wide screen the pages keep the width that they have on a phone.
  column: { flex: 1, width: '100%', maxWidth: maxScreenWidth },
});

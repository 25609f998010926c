import { type Ref, useImperativeHandle, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { Row } from '@/ui-kit/view/Row';
import { type SidewaysRowProps } from './sideways-row-props';

/** Browsers leave a focused card half outside the row if a little of it is visible. */
function showWhole({ target }: { target: unknown }) {
  const focused = target as HTMLElement;
  if (focused.matches(':focus-visible')) focused.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** A row that scrolls sideways, and begins on the side where reading does. */
export function SidewaysRow({ snapToInterval, contentContainerStyle, children, ref }: SidewaysRowProps) {
  const rtl = useRtl();
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(
    ref,
    () => ({
      // Where text begins on the right, browsers count from there, in negative numbers.
      scrollTo: (distance, animated) =>
        scroller.current?.scrollTo({ x: rtl ? -distance : distance, animated }),
    }),
    [rtl],
  );
  // With `dir` the browser begins on the right. The row inside is mirrored by the kit itself.
  const outside = { dir: rtl ? 'rtl' : 'ltr' };
  const inside = { dir: 'ltr' };
  return (
    <GestureScrollView
      horizontal
      // The gesture system's type for the reference of its views is too loose.
      ref={scroller as Ref<never>}
      showsHorizontalScrollIndicator={false}
      style={[styles.row, snapToInterval ? styles.snapping : null]}
      {...outside}
    >
      <View {...inside} onFocus={showWhole}>
        <Row style={contentContainerStyle}>{children}</Row>
      </View>
    </GestureScrollView>
  );
}

const styles = StyleSheet.create({
  // A part of the next card stays visible beside the focused one.
  row: { flexGrow: 0, scrollPaddingLeft: across.edge, scrollPaddingRight: across.edge } as object,
  snapping: { scrollSnapType: 'x mandatory' } as object,
});

import { type Ref, useImperativeHandle, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { Row } from '@/ui-kit/view/Row';
import { type SidewaysRowProps } from './sideways-row-props';

/** Browsers leave what has the focus half outside the row, as long as a little of it shows. */
function showWhole({ target }: { target: unknown }) {
  const focused = target as HTMLElement;
  if (focused.matches(':focus-visible')) focused.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** A row that scrolls sideways and begins at the reading start. */
export function SidewaysRow({ snapToInterval, contentContainerStyle, children, ref }: SidewaysRowProps) {
  const rtl = useRtl();
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(
    ref,
    () => ({
      // Where the text begins at the right, browsers count from there, into the negative.
      scrollTo: (distance, animated) =>
        scroller.current?.scrollTo({ x: rtl ? -distance : distance, animated }),
    }),
    [rtl],
  );
  // The browser begins at the right by itself where the text does; the row inside mirrors itself as everywhere.
  const outside = { dir: rtl ? 'rtl' : 'ltr' };
  const inside = { dir: 'ltr' };
  return (
    <GestureScrollView
      horizontal
      // The gesture system describes the references of its views too loosely.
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
  // The next card looks in beside the one that has the focus.
  row: { flexGrow: 0, scrollPaddingLeft: across.edge, scrollPaddingRight: across.edge } as object,
  snapping: { scrollSnapType: 'x mandatory' } as object,
});

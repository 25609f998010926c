import { useImperativeHandle, useRef, type Ref } from 'react';
import { type ScrollView } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { useRtl } from '@/foundation/language';
import { type SidewaysRowProps } from './sideways-row-props';

/** A row that scrolls sideways, and begins on the side where reading does. */
export function SidewaysRow({ snapToInterval, contentContainerStyle, children, ref }: SidewaysRowProps) {
  const rtl = useRtl();
  const scroller = useRef<ScrollView>(null);
  const hasBegun = useRef(false);
  const size = useRef({ row: 0, contents: 0 });
  useImperativeHandle(
    ref,
    () => ({
      scrollTo(distance, animated) {
        const furthest = Math.max(0, size.current.contents - size.current.row);
        const x = Math.min(Math.max(0, distance), furthest);
        scroller.current?.scrollTo({ x: rtl ? furthest - x : x, animated });
      },
    }),
    [rtl],
  );
  return (
    <GestureScrollView
      horizontal
      // The gesture system's type for the reference of its views is too loose.
      ref={scroller as Ref<never>}
      showsHorizontalScrollIndicator={false}
      // Otherwise the row takes all the height that its neighbours leave.
      style={{ flexGrow: 0 }}
      {...(snapToInterval && {
        snapToInterval,
        snapToAlignment: rtl ? 'end' : 'start',
        decelerationRate: 'fast',
      })}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[
        { flexGrow: 1, flexDirection: rtl ? 'row-reverse' : 'row' },
        contentContainerStyle,
      ]}
      onLayout={({ nativeEvent }) => {
        size.current.row = nativeEvent.layout.width;
      }}
      onContentSizeChange={(contentWidth) => {
        size.current.contents = contentWidth;
        // A scroll view always begins at its left end.
        if (rtl && contentWidth > 0 && !hasBegun.current) scroller.current?.scrollToEnd({ animated: false });
        hasBegun.current ||= contentWidth > 0;
      }}
    >
      {children}
    </GestureScrollView>
  );
}

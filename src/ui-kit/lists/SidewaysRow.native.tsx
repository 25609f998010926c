import { useImperativeHandle, useRef, type Ref } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native';
import { ScrollView as GestureScrollView } from 'react-native-gesture-handler';
import { useRtl } from '@/foundation/language';
import { type SidewaysRowProps } from './sideways-row-props';

/** A row that scrolls sideways, and begins on the side where reading does. */
export function SidewaysRow({ snapToInterval, contentContainerStyle, children, ref }: SidewaysRowProps) {
  const rtl = useRtl();
  const scroller = useRef<ScrollView>(null);
  const size = useRef({ row: 0, contents: 0 });
  /** How far from its beginning the row stands. Nothing while a finger moves it. */
  const place = useRef<number | undefined>(0);
  const furthest = () => Math.max(0, size.current.contents - size.current.row);
  const scrollTo = (distance: number, animated: boolean) => {
    place.current = distance;
    const x = Math.min(Math.max(0, distance), furthest());
    scroller.current?.scrollTo({ x: rtl ? furthest() - x : x, animated });
  };
  const notePlace = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    place.current = furthest() - nativeEvent.contentOffset.x;
  };
  useImperativeHandle(ref, () => ({ scrollTo }));
  // A phone measures from the left. When cards take the place of the first look, or more of them come, an Arabic row
  // would begin in its middle, or show nothing at all.
  const keepPlace = () => {
    if (rtl && place.current !== undefined && size.current.contents) scrollTo(place.current, false);
  };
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
      onScrollBeginDrag={() => {
        place.current = undefined;
      }}
      onScrollEndDrag={notePlace}
      onMomentumScrollEnd={notePlace}
      onLayout={({ nativeEvent }) => {
        size.current.row = nativeEvent.layout.width;
        keepPlace();
      }}
      onContentSizeChange={(contentWidth) => {
        size.current.contents = contentWidth;
        keepPlace();
        // Android may scroll before it gives the row its new width, and then stops at the former end.
        requestAnimationFrame(keepPlace);
      }}
    >
      {children}
    </GestureScrollView>
  );
}

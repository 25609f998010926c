import { useLayoutEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { corner } from '@/foundation/look';
import { AppText } from '@/ui-kit/text/AppText';
import { scrolling, useWheelInput, rowProps } from './use-wheel-input';
import { ROW_HEIGHT, WHEEL_HEIGHT } from './wheel-size';

interface WheelProps {
  /** What is chosen here, for screen readers. */
  label: string;
  items: readonly (string | number)[];
  /** The number of items that can be chosen. */
  count?: number;
  /** The position of the chosen item. If the owner doesn't change it, the wheel comes back to it. */
  index: number;
  onChoose: (index: number) => void;
  /** The wheel can't be turned. */
  isLocked?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A column of items. The one in the middle is chosen. */
export function Wheel({ label, items, index, onChoose, isLocked = false, ...props }: WheelProps) {
  const count = props.count ?? items.length;
  const frame = useRef<View>(null);
  const scroll = useRef<ScrollView>(null);
  const middle = useRef(-1);
  /** The row that the wheel is moving to by itself. The rows on the way aren't chosen. */
  const goal = useRef<number>(undefined);
  const last = count - 1;
  // Set only once, since phones would scroll to it again after each change.
  const [start] = useState({ x: 0, y: index * ROW_HEIGHT });

  const scrollTo = (row: number, animated: boolean) =>
    scroll.current?.scrollTo({ y: row * ROW_HEIGHT, animated });
  const choose = (row: number) => {
    middle.current = row;
    onChoose(row);
  };
  const turnTo = (to: number) => {
    if (isLocked) return;
    const row = Math.min(Math.max(to, 0), last);
    goal.current = row;
    scrollTo(row, true);
    choose(row);
  };

  useLayoutEffect(() => {
    if (middle.current === index && !isLocked) return;
    middle.current = index;
    goal.current = undefined;
    scroll.current?.scrollTo({ y: index * ROW_HEIGHT, animated: false });
  }, [index, last, isLocked]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const at = Math.round(nativeEvent.contentOffset.y / ROW_HEIGHT);
    const row = Math.min(Math.max(at, 0), last);
    if (row === goal.current) goal.current = undefined;
    else if (goal.current === undefined && row !== middle.current && !isLocked) choose(row);
  };
  const onGrab = () => {
    goal.current = undefined;
  };

  const { id, frameProps, scrollerProps } = useWheelInput({
    frame,
    label,
    row: index,
    text: String(items[index]),
    isLocked,
    turnTo,
    turnBy: (rows) => turnTo(middle.current + rows),
    onGrab,
  });

  return (
    <View ref={frame} {...frameProps} style={[styles.frame, props.style]}>
      <ScrollView
        ref={scroll}
        {...scrollerProps}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        scrollEnabled={!isLocked}
        scrollEventThrottle={16}
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        contentOffset={start}
        onScroll={onScroll}
        onScrollBeginDrag={onGrab}
        style={[styles.scroller, scrolling]}
        contentContainerStyle={styles.rows}
      >
        <WheelRows id={id} items={items} count={count} />
      </ScrollView>
    </View>
  );
}

interface WheelRowsProps {
  id: string;
  items: readonly (string | number)[];
  count: number;
}

/** Separate from the wheel, so that turning it doesn't draw its rows again. */
function WheelRows({ id, items, count }: WheelRowsProps) {
  return items.slice(0, count).map((item, row) => (
    <AppText
      key={item}
      {...rowProps(id, row)}
      look="body"
      textAlign="center"
      numberOfLines={1}
      style={styles.row}
    >
      {item}
    </AppText>
  ));
}

const styles = StyleSheet.create({
  frame: { height: WHEEL_HEIGHT },
  scroller: { borderRadius: corner.box },
  rows: { paddingVertical: (WHEEL_HEIGHT - ROW_HEIGHT) / 2 },
  row: {
    height: ROW_HEIGHT,
    lineHeight: ROW_HEIGHT,
    userSelect: 'none',
    // In a browser, this makes the wheel stop at a whole row after a finger has turned it.
    ...({ scrollSnapAlign: 'center' } as object),
  },
});

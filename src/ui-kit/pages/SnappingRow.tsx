import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { useLiveWindow } from '@/platform/window';
import { adjustable } from '@/ui-kit/inputs/adjustable';
import { clipped } from '@/ui-kit/view/clipped';
import { useSidewaysTurn } from './use-sideways-turn';

interface SnappingRowProps<Item> {
  items: readonly Item[];
  /** The width of every item, in points of the device. */
  itemWidth: number;
  /** The place of the chosen item, which is in the middle. */
  index: number;
  onChoose: (index: number) => void;
  /** The name of the choice for screen readers, and that of an item. */
  label: string;
  textOf: (item: Item) => string;
  /**
   * `position` is the place that is in the middle, also while the row moves. So an item can grow on its way
   * there: its distance is `Math.abs(position.get() - index)`.
   */
  renderItem: (item: Item, index: number, position: SharedValue<number>) => ReactNode;
}

/** A row of items that always stops with one in the middle. A tap also moves an item there. */
export function SnappingRow<Item>({ items, itemWidth, index, onChoose, ...props }: SnappingRowProps<Item>) {
  const rtl = useRtl();
  const { BlueBase } = useColors();
  const window = useLiveWindow();
  const [measured, setMeasured] = useState<number>();
  const width = measured ?? window.width;
  const last = items.length - 1;
  const { position, swipe } = useSidewaysTurn({
    index,
    count: items.length,
    distance: itemWidth,
    most: last,
    onTurn: onChoose,
  });
  const moved = useAnimatedStyle(
    () => ({ transform: [{ translateX: position.get() * (rtl ? itemWidth : -itemWidth) }] }),
    [rtl, itemWidth],
  );

  const moveBy = (places: number) => {
    const next = Math.min(Math.max(index + places, 0), last);
    if (next !== index) onChoose(next);
  };
  const tap = Gesture.Tap()
    .runOnJS(true)
    .onEnd(({ x }) => moveBy(Math.round((x - width / 2) / itemWidth) * (rtl ? -1 : 1)));

  const current = items[index];
  return (
    <GestureHandlerRootView style={styles.root}>
      <GestureDetector gesture={Gesture.Race(swipe, tap)} touchAction="pan-y">
        <View
          collapsable={false}
          onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.width || undefined)}
          {...adjustable({
            label: props.label,
            minimum: 1,
            maximum: items.length,
            value: index + 1,
            text: current && props.textOf(current),
            isMirrored: rtl,
            moveBy,
          })}
          style={[styles.frame, { alignItems: rtl ? 'flex-end' : 'flex-start', outlineColor: BlueBase }]}
        >
          <Animated.View
            style={[
              { flexDirection: rtl ? 'row-reverse' : 'row', paddingHorizontal: (width - itemWidth) / 2 },
              moved,
            ]}
          >
            {items.map((item, at) => (
              <View key={at} style={{ width: itemWidth }}>
                {props.renderItem(item, at, position)}
              </View>
            ))}
          </Animated.View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  root: { flexGrow: 0 },
  frame: { borderRadius: corner.box, outlineOffset: -2, ...clipped },
});

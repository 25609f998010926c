import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { corner, lift, TOUCH } from '@/foundation/look';
import { useColors } from '@/foundation/theme';
import { VariantView } from '@/ui-kit/view/VariantView';
import { adjustable } from './adjustable';

type Range = readonly [lower: number, upper: number];

interface SliderProps<Value extends number | Range> {
  /** A number for one handle, a pair for two. */
  value: Value;
  onChange: (value: Value) => void;
  /** These are called around each drag, tap or key press. The end has the last value. */
  onStart?: () => void;
  onEnd?: (value: Value) => void;
  minimum?: number;
  maximum: number;
  step?: number;
  /** The name of each handle, for screen readers. */
  label: Value extends Range ? readonly [lower: string, upper: string] : string;
  /** The value as a screen reader says it. */
  textOf?: (value: number) => string;
  /** Runs from the left in Arabic too, like sound and films. */
  isFromLeft?: boolean;
  /** Draws nothing, since it lies over a drawing of the host, such as the bars of a voice message. */
  isBare?: boolean;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Chooses an amount, or a range with two handles that can't pass each other. */
export function Slider<Value extends number | Range>(props: SliderProps<Value>) {
  const { minimum = 0, maximum, step = 1, isBare = false, isDisabled = false } = props;
  const colors = useColors();
  const isMirrored = useRtl() && !props.isFromLeft;
  const [width, setWidth] = useState(0);
  /** The place where the finger touched, and the handle that it holds. */
  const touched = useSharedValue(0);
  const held = useSharedValue(0);
  const handles: readonly number[] = typeof props.value === 'number' ? [props.value] : props.value;
  const labels: readonly string[] = typeof props.label === 'string' ? [props.label] : props.label;

  const inset = isBare ? 0 : HANDLE / 2;
  const valueAt = (x: number) => {
    const part = (x - inset) / Math.max(1, width - 2 * inset);
    return minimum + (isMirrored ? 1 - part : part) * (maximum - minimum);
  };
  const placeOf = (value: number) => {
    const part = Math.min(Math.max((value - minimum) / (maximum - minimum || 1), 0), 1);
    return 100 * (isMirrored ? 1 - part : part);
  };

  /** The whole value after moving one handle to the nearest step. The other handle limits it. */
  const moved = (handle: number, to: number) => {
    const steps = Math.round((Math.min(Math.max(to, minimum), maximum) - minimum) / step);
    // Computing with steps such as 0.1 gives too many digits.
    const stepped = Math.min(Number((minimum + steps * step).toFixed(6)), maximum);
    const [lower = minimum, upper = maximum] = handles;
    if (handles.length === 1) return stepped as Value;
    const range = handle ? [lower, Math.max(stepped, lower)] : [Math.min(stepped, upper), upper];
    return range as unknown as Value;
  };
  const change = (handle: number, to: number) => {
    const next = moved(handle, to);
    if (String(next) !== String(props.value)) props.onChange(next);
    return next;
  };
  const jump = (handle: number, to: number) => {
    props.onStart?.();
    const next = change(handle, to);
    props.onEnd?.(next);
  };
  /** The nearer handle. If both are in the same place, the one that can move in this direction. */
  const nearest = (from: number, direction: number) => {
    const [lower, upper] = handles;
    if (lower === undefined || upper === undefined) return 0;
    const nearer = Math.abs(from - lower) - Math.abs(from - upper);
    return nearer > 0 || (nearer === 0 && direction > 0) ? 1 : 0;
  };

  const drag = Gesture.Pan()
    .runOnJS(true)
    .enabled(!isDisabled)
    .activeOffsetX([-4, 4])
    .failOffsetY([-12, 12])
    .onBegin(({ x }) => touched.set(valueAt(x)))
    .onStart(({ x }) => {
      held.set(nearest(touched.get(), valueAt(x) - touched.get()));
      props.onStart?.();
    })
    .onUpdate(({ x }) => void change(held.get(), valueAt(x)))
    .onEnd(({ x }) => props.onEnd?.(moved(held.get(), valueAt(x))));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .enabled(!isDisabled)
    .onEnd(({ x }) => {
      const to = valueAt(x);
      jump(nearest(to, to - handles[0]!), to);
    });

  const places = handles.map(placeOf);
  const ends = places.length > 1 ? places : [places[0]!, isMirrored ? 100 : 0];
  return (
    <GestureHandlerRootView style={[styles.root, props.style]}>
      <GestureDetector gesture={Gesture.Race(drag, tap)} touchAction="pan-y">
        <View
          collapsable={false}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
          style={[styles.area, isDisabled && styles.disabled]}
        >
          <View style={[styles.track, { left: inset, right: inset }]}>
            {isBare ? null : (
              <>
                <VariantView variant="Gray01" style={styles.line} />
                <VariantView
                  variant="BlueBase"
                  style={[
                    styles.line,
                    { left: `${Math.min(...ends)}%`, right: `${100 - Math.max(...ends)}%` },
                  ]}
                />
              </>
            )}
            {handles.map((value, handle) => (
              <View
                key={handle}
                {...adjustable({
                  label: labels[handle],
                  minimum,
                  maximum,
                  value,
                  text: props.textOf?.(value),
                  isMirrored,
                  isDisabled,
                  moveBy: (steps) => jump(handle, value + steps * step),
                })}
                style={[styles.target, { left: `${places[handle]!}%`, outlineColor: colors.BlueBase }]}
              >
                {isBare ? null : (
                  <VariantView variant="WhiteBase" borderVariant="BlueBase" style={styles.handle} />
                )}
              </View>
            ))}
          </View>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const HANDLE = 24;
const LINE = 4;

const styles = StyleSheet.create({
  root: { flexGrow: 0 },
  area: { height: TOUCH },
  disabled: { opacity: 0.5 },
  track: { position: 'absolute', top: 0, bottom: 0 },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: (TOUCH - LINE) / 2,
    height: LINE,
    borderRadius: corner.round,
  },
  target: {
    position: 'absolute',
    width: TOUCH,
    height: TOUCH,
    marginLeft: -TOUCH / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  handle: { width: HANDLE, height: HANDLE, borderRadius: HANDLE / 2, borderWidth: 2, ...lift.menu },
});

import { type ComponentType, type ReactNode, useEffect, useState, type WheelEvent } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type GestureResponderHandlers,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ViewProps,
  PanResponder,
  type PanResponderGestureState,
} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
  withSpring,
} from 'react-native-reanimated';
import { corner } from '@/foundation/look';
import { height as scaledHeight } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { isPhoneApp } from '@/platform/device';
import { Touchable } from '@/ui-kit/view/Touchable';

interface PanelPosition {
  animatedValue: SharedValue<number>;
  animatedValueRef: number;
}

export interface ScrollingHeaderProps {
  /** How much of the lowered and of the raised panel is visible. */
  dragRangeBottom: number;
  dragRangeTop: number;
  height?: number;
  /** The position of the panel, for the header behind it. */
  animatedValue?: SharedValue<number>;
  allowScrollBounce?: boolean;
  /** Draws the panel's content and puts the drag handlers on what scrolls in it. */
  NonScrollComponent?: ComponentType<PanelPosition & { dragHandler: PanelDragHandler }>;
  /** Draws what stands in the panel's own scroll view. */
  ScrollComponent?: (animatedValue: SharedValue<number>, animatedValueRef: number) => ReactNode;
}

/** A white panel that is dragged up over the header that the screen draws behind it. */
export function ScrollingHeader(props: ScrollingHeaderProps) {
  const { dragRangeBottom: bottom, dragRangeTop: top, allowScrollBounce = false } = props;
  const { NonScrollComponent, ScrollComponent } = props;
  const own = useSharedValue(0);
  const position = props.animatedValue ?? own;
  const { drag, isRaised, dragHandler, contentHandlers } = usePanelDrag({ position, bottom, top });
  const panelHeight = props.height ?? top;
  const shift = useAnimatedStyle(() => {
    const shown = Math.min(top, Math.max(bottom, position.get()));
    return { transform: [{ translateY: panelHeight - shown }] };
  }, [position, bottom, top, panelHeight]);
  const reference = scaledHeight(630);

  return (
    <Animated.View style={[styles.panel, { height: panelHeight }, shift]}>
      <View {...drag.handlers} onStartShouldSetResponder={() => true} style={styles.strip}>
        {/* For keyboards and screen readers. Fingers use the strip. */}
        <Touchable
          aria-label={isRaised ? strings.lowerPanel : strings.raisePanel}
          onPress={drag.toggle}
          style={styles.grip}
        >
          <View style={styles.bar} />
        </Touchable>
      </View>
      <View {...contentHandlers} style={styles.content}>
        {NonScrollComponent ? (
          <NonScrollComponent animatedValue={own} animatedValueRef={reference} dragHandler={dragHandler} />
        ) : (
          <ScrollView
            showsVerticalScrollIndicator={false}
            bounces={allowScrollBounce}
            style={styles.scroller}
            {...dragHandler}
          >
            {ScrollComponent?.(own, reference)}
          </ScrollView>
        )}
      </View>
    </Animated.View>
  );
}

/** To be put on the scrolling element of the panel's content, so that dragging it moves the panel. */
interface PanelDragHandler extends GestureResponderHandlers {
  /** The content scrolls once the panel is up. */
  scrollEnabled: boolean;
  scrollEventThrottle: number;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

/** In a browser the wheel and the keyboard move the panel too. */
const withoutFinger = (drag: PanelDrag): ViewProps => {
  const handlers = {
    onWheel: (event: WheelEvent) => drag.turnWheel(event.deltaY),
    onFocus: ({ target }: { target: unknown }) => {
      if ((target as Element).matches(':focus-visible')) drag.raise();
    },
  };
  return handlers;
};

function usePanelDrag({ position, bottom, top }: PanelRange) {
  const [isRaised, setIsRaised] = useState(false);
  const [drag] = useState(() => new PanelDrag({ position, bottom, top }, setIsRaised));
  useEffect(() => {
    drag.setRange({ position, bottom, top });
  }, [drag, position, bottom, top]);

  const dragHandler: PanelDragHandler = {
    ...drag.handlers,
    scrollEnabled: isRaised,
    scrollEventThrottle: 16,
    onScroll: (event) => drag.noteScroll(event.nativeEvent.contentOffset.y),
  };
  return { drag, isRaised, dragHandler, contentHandlers: isPhoneApp ? undefined : withoutFinger(drag) };
}

const THRESHOLD = 2;
/** Pixels per millisecond. A faster flick decides where the panel goes. */
const FLICK = 0.4;
const settling = { damping: 30, stiffness: 260, mass: 0.9, overshootClamping: true };

interface PanelRange {
  position: SharedValue<number>;
  bottom: number;
  top: number;
}

/** Dragging up raises the panel first and then scrolls its content; dragging down goes the other way. */
class PanelDrag {
  private scrolled = 0;
  private isRaised = false;
  private hasMoved = false;
  private start = 0;

  constructor(
    private range: PanelRange,
    private readonly settled: (isRaised: boolean) => void,
  ) {}

  // Made once for each panel: it follows the finger while the panel is drawn again.
  readonly handlers = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, gesture) => this.takes(gesture),
    onMoveShouldSetPanResponderCapture: (_event, gesture) => this.takes(gesture),
    onPanResponderGrant: () => {
      this.hasMoved = false;
      this.start = this.within(this.range.position.get());
    },
    onPanResponderMove: (_event, { dy }) => {
      this.hasMoved ||= Math.abs(dy) > THRESHOLD;
      this.range.position.set(this.within(this.start - dy));
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_event, gesture) => this.release(gesture),
    onPanResponderTerminate: (_event, gesture) => this.release(gesture),
  }).panHandlers;

  setRange(range: PanelRange) {
    this.range = range;
  }

  /** How far the panel's content is scrolled. */
  noteScroll(offset: number) {
    this.scrolled = offset;
  }

  readonly toggle = () => this.settle(!this.isRaised);

  /** The wheel, like a finger, first moves the panel and then its content. */
  turnWheel(down: number) {
    if (this.isRaised ? down < 0 && this.scrolled <= 0 : down > 0) this.toggle();
  }

  /** The keyboard can reach content that a lowered panel hides, which raises the panel. */
  raise() {
    if (!this.isRaised) this.settle(true);
  }

  private within(value: number) {
    return Math.min(this.range.top, Math.max(this.range.bottom, value));
  }

  private takes({ dx, dy }: PanResponderGestureState) {
    if (Math.abs(dy) <= THRESHOLD || Math.abs(dy) < Math.abs(dx)) return false;
    return !this.isRaised || (dy > 0 && this.scrolled <= 0);
  }

  private release({ dy, vy }: PanResponderGestureState) {
    const { top, bottom } = this.range;
    const isFlick = Math.abs(vy) > FLICK;
    if (!this.hasMoved) this.toggle();
    else this.settle(isFlick ? vy < 0 : this.within(this.start - dy) > (top + bottom) / 2);
  }

  private settle(isRaised: boolean) {
    const { position, top, bottom } = this.range;
    // At first the position may be outside the range.
    position.set(this.within(position.get()));
    position.set(withSpring(isRaised ? top : bottom, settling));
    this.isRaised = isRaised;
    this.settled(isRaised);
  }
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    backgroundColor: '#fff',
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    // Without this, a mouse that drags the panel would mark its text.
    userSelect: 'none',
  },
  strip: {
    alignSelf: 'stretch',
    height: scaledHeight(24),
    backgroundColor: 'white',
    borderTopLeftRadius: scaledHeight(16),
    borderTopRightRadius: scaledHeight(16),
  },
  grip: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  bar: { width: 36, height: 4, borderRadius: 2, backgroundColor: '#CACDD3' },
  content: { flex: 1, alignSelf: 'stretch', alignItems: 'center' },
  scroller: { width: '100%' },
});

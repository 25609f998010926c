import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  Easing,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { defineContext } from '@/foundation/define-context';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { useIsBigScreen } from '@/foundation/sizing';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { clipped } from '@/ui-kit/view/clipped';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';

const turning = { duration: 300, easing: Easing.out(Easing.cubic) };
const closing = { duration: 300, easing: Easing.linear };

/** If it is pulled down further than this, the viewer closes. */
const CLOSES_AT = 75;
const FURTHEST = 150;

interface StoryPagesProps {
  /** The place of the page in sight. */
  index?: number;
  onTurn?: (index: number) => void;
  /** One for each page. A page keeps its contents when other pages come and go. */
  keys: readonly string[];
  /** The neighbours of the page in sight are drawn too, since fingers can drag them into view. */
  renderPage: (index: number, isActive: boolean) => ReactNode;
  onEntered?: () => void;
}

/**
 * Fills the screen with pages, one below the other. Dragging turns them. Pulling down the first one closes
 * the viewer, and shows the screen behind it.
 */
export function StoryPages({ index = 0, onTurn, keys, renderPage, onEntered }: StoryPagesProps) {
  const { unifiedScreenHeight } = useIsBigScreen();
  const leave = useRemoveScreen();
  const offset = useSharedValue(0);
  const position = useTurning(index, keys[0]);
  const [isClosing, setIsClosing] = useState(false);
  const isDragged = useSharedValue(false);
  const last = keys.length - 1;

  const startClosing = () => setIsClosing(true);
  const slideOut = (afterwards: () => void) => {
    'worklet';
    scheduleOnRN(startClosing);
    offset.set(
      withTiming(unifiedScreenHeight, closing, (isDone) => {
        'worklet';
        if (isDone) scheduleOnRN(afterwards);
      }),
    );
  };
  const closeFor = (afterwards: () => void) => {
    if (!isClosing) slideOut(afterwards);
  };
  const close = () => closeFor(leave);
  useBackKey(!isClosing, close);

  // Browsers report the press only after the end of the drag, which has to be known for another moment.
  const endDrag = () => setTimeout(() => isDragged.set(false), 50);
  const turnTo = (page: number) => onTurn?.(page);
  const drag = Gesture.Pan()
    .enabled(!isClosing)
    .activeOffsetY([-10, 10])
    .failOffsetX([-30, 30])
    .onStart(() => isDragged.set(true))
    .onUpdate(({ translationY }) => {
      const pulled = index === 0 ? Math.max(translationY, 0) : 0;
      offset.set(clamp(pulled / 2, 0, FURTHEST));
      const wanted = index - (translationY - pulled) / unifiedScreenHeight;
      position.set(clamp(wanted, Math.max(index - 1, 0), Math.min(index + 1, last)));
    })
    .onEnd(({ translationY, velocityY }) => {
      if (offset.get() > CLOSES_AT) return slideOut(leave);
      offset.set(withSpring(0));
      const thrown = index === 0 && translationY > 0 ? 0 : translationY + velocityY * 0.2;
      // Dragging a quarter of the height turns the page.
      const step = Math.abs(thrown) > unifiedScreenHeight / 4 ? -Math.sign(thrown) : 0;
      const next = clamp(index + step, 0, last);
      if (next === index) position.set(withTiming(index, turning));
      else scheduleOnRN(turnTo, next);
    })
    .onFinalize(() => scheduleOnRN(endDrag));

  const backdrop = useAnimatedStyle(
    () => ({
      opacity: interpolate(
        offset.get(),
        [0, FURTHEST, unifiedScreenHeight],
        [1, 0.5, 0],
        Extrapolation.CLAMP,
      ),
    }),
    [unifiedScreenHeight],
  );
  const pulled = useAnimatedStyle(() => {
    const follow = (from: number, to: number) =>
      interpolate(offset.get(), [0, 100], [from, to], Extrapolation.CLAMP);
    return {
      borderRadius: follow(0, 16),
      transform: [{ translateY: offset.get() }, { scale: follow(1, 0.9) }],
    };
  });

  return (
    <ViewerContext value={{ close, closeFor, leave, isDragged: () => isDragged.get() }}>
      <AppStatusBar barStyle="light-content" />
      <AnimatedContainer callback={onEntered}>
        <AnimatedVariantView variant="BlackBase" style={[StyleSheet.absoluteFill, backdrop]} />
        <GestureDetector gesture={drag} touchAction="none">
          <Animated.View collapsable={false} style={[styles.viewer, pulled]}>
            {keys.map((key, at) =>
              Math.abs(at - index) > 1 ? null : (
                <Page key={key} at={at} position={position} isActive={at === index}>
                  {renderPage(at, at === index && !isClosing)}
                </Page>
              ),
            )}
          </Animated.View>
        </GestureDetector>
      </AnimatedContainer>
    </ViewerContext>
  );
}

/** The page in sight, also between two pages. A new list of pages begins at its page without a movement. */
function useTurning(index: number, list: string | undefined) {
  const position = useSharedValue(index);
  const shownList = useRef(list);
  useEffect(() => {
    position.set(shownList.current === list ? withTiming(index, turning) : index);
    shownList.current = list;
  }, [position, index, list]);
  return position;
}

interface PageProps {
  at: number;
  position: SharedValue<number>;
  isActive: boolean;
  children: ReactNode;
}

function Page({ at, position, isActive, children }: PageProps) {
  const { unifiedScreenHeight } = useIsBigScreen();
  const placed = useAnimatedStyle(
    () => ({ transform: [{ translateY: (at - position.get()) * unifiedScreenHeight }] }),
    [at, unifiedScreenHeight],
  );
  const page = useOutOfReach(!isActive);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, placed]}>
      <View
        ref={page}
        aria-hidden={!isActive}
        importantForAccessibility={isActive ? 'auto' : 'no-hide-descendants'}
        style={styles.page}
      >
        {children}
      </View>
    </Animated.View>
  );
}

interface AnimatedContainerProps {
  /** Called once everything is in its place. */
  callback?: () => void;
  children: ReactNode;
}

/** Lets a picture or film that fills the screen grow into it. */
function AnimatedContainer({ callback, children }: AnimatedContainerProps) {
  const shown = useSharedValue(0);
  const arrive = useEffectEvent(() => callback?.());
  useEffect(() => {
    const arrived = () => arrive();
    shown.set(
      withTiming(1, { duration: 300, easing: Easing.linear }, (isDone) => {
        'worklet';
        if (isDone) scheduleOnRN(arrived);
      }),
    );
  }, [shown]);
  const growing = useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ scale: shown.get() }] }));
  return <Animated.View style={[styles.whole, growing]}>{children}</Animated.View>;
}

interface Viewer {
  /** Slides the viewer out of sight and leaves the screen. */
  close: () => void;
  /** Slides the viewer out of sight, and then calls a function that opens something else. */
  closeFor: (afterwards: () => void) => void;
  /** Leaves the screen at once, because something else opens. */
  leave: () => void;
  /** True while a touch drags the page, so that it doesn't count as a tap. */
  isDragged: () => boolean;
}

/** The viewer that fills the screen, around a group of stories or a film. */
export const [ViewerContext, useViewer] = defineContext<Viewer>('ViewerContext');

const styles = StyleSheet.create({
  viewer: { flex: 1, backgroundColor: 'black', ...clipped },
  page: { flex: 1, backgroundColor: 'black' },
  whole: { flex: 1 },
});

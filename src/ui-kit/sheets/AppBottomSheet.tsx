import {
  useState,
  createElement,
  isValidElement,
  useImperativeHandle,
  useRef,
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, GestureHandlerRootView, Gesture } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  type WithSpringConfig,
  withTiming,
  Extrapolation,
  interpolate,
  type SharedValue,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { corner } from '@/foundation/look';
import { InSheetContext, useCustomInsets } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { clipped } from '@/ui-kit/view/clipped';
import { Backdrop } from './Backdrop';
import { BOTTOM_VALUE, resizing, DRAG_START } from './sheet-motion';
import { SheetHandle } from './SheetHandle';
import { useBackKey } from './use-back-key';
import { useDialog } from './use-dialog';
import { useSheetReport, type ReportHolder } from './use-sheet-report';
import { useSheetRoom } from './use-sheet-room';
import { useSheetSlide, type SheetSlide } from './use-sheet-slide';
import { useSheetInFront } from './window-context';

export interface AppBottomSheetProps {
  show: boolean;
  /** The sheet's name for screen readers. If missing, its first heading is used, or else its first text. */
  name?: string;
  /** The visible height of the open sheet, in points of the device. */
  height: number;
  /** Called when the sheet is up. Heavy contents can be drawn then. */
  onOpenAnimationFinished?: () => void;
  /** Called after the user has closed the sheet, once it is out of sight. Not if `show` turns false. */
  onClose?: () => void;
  /** Called after every closing, once the panel is out of sight. */
  onCloseAnimationFinished?: () => void;
  hideHandle?: boolean;
  /** Leaves no room for the phone's lower edge. */
  hideBottom?: boolean;
  /** A header. If given, only it and the handle drag the sheet, so that the children below can scroll. */
  PanGestureComponent?: ReactElement | ComponentType;
  /** The taps that the header's buttons take reach over the contents below, so the header lies in front. */
  isHeaderInFront?: boolean;
  /** For sheets that avoid the keyboard themselves. */
  notToAddKeyboardListener?: boolean;
  /** Most sheets with fields have their own keyboard-avoiding view on iOS. In this one the sheet does it. */
  avoidsKeyboardOnIos?: boolean;
  /** Only the host can close the sheet, not the user. */
  ignoreClose?: boolean;
  /** Places the panel from the top, so that it doesn't move if the keyboard makes the window smaller. */
  v2?: boolean;
  /** Receives how far the sheet is open. */
  animatedValue?: ReportHolder;
  /** Receives the height of the open sheet. */
  heightValue?: ReportHolder;
  /** Whether the children drag the sheet too, as without `PanGestureComponent`. Not if they scroll. */
  dragsContents?: boolean;
  /** Lower heights at which the sheet can also stop. */
  stops?: number[];
  /** A drag down closes the sheet. */
  closesByDrag?: boolean;
  backdropOpacity?: number;
  /** Called when the user wants to close the sheet. Then only the host closes it. */
  onRequestClose?: () => void;
  /** Replaces the even movement on the way up. */
  spring?: WithSpringConfig;
  /** Moves the open sheet to a height. */
  ref?: Ref<{ moveTo: (height: number) => void }>;
  /** The style of the panel. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The kit's sheet. While `show` is set it lies over the screen that draws it, and a finger can drag it down.
 * Most hosts use `Sheet`, which adds the window, the header and the button.
 */
export function AppBottomSheet({ onClose, onCloseAnimationFinished, ...sheet }: AppBottomSheetProps) {
  const { show } = sheet;
  // In one state. If these were two, a host that opens the sheet again just after it closed gets none.
  const [{ wasShown, isMounted }, setState] = useState({ wasShown: show, isMounted: show });
  if (show !== wasShown) setState({ wasShown: show, isMounted: show || isMounted });
  if (!isMounted) return null;

  const finish = (byUser: boolean) => {
    setState((last) => ({ ...last, isMounted: false }));
    if (byUser) onClose?.();
    onCloseAnimationFinished?.();
  };
  return <OpenSheet {...sheet} onGone={finish} />;
}

interface OpenSheetProps extends Omit<AppBottomSheetProps, 'onClose' | 'onCloseAnimationFinished'> {
  onGone: (byUser: boolean) => void;
}

/** The sheet from the beginning of its opening to the end of its closing. */
function OpenSheet({ show, height, ignoreClose = false, PanGestureComponent, ...props }: OpenSheetProps) {
  const { edge } = useCustomInsets();
  const layer = useRef<View>(null);
  useDialog(layer, props.name);

  const isAvoiding = isIos ? props.avoidsKeyboardOnIos : !props.notToAddKeyboardListener;
  const avoidsKeyboard = Boolean(useSheetInFront() && show && isAvoiding);
  const { layerHeight, wholeHeight, visibleHeight, lift, onLayout } = useSheetRoom(height, avoidsKeyboard);
  const { onOpenAnimationFinished, onGone } = props;
  const isUp = useRef(false);
  const slide = useSheetSlide({
    show,
    closedOffset: wholeHeight + BOTTOM_VALUE,
    spring: props.spring,
    onOpened: () => {
      isUp.current = true;
      onOpenAnimationFinished?.();
    },
    onGone,
  });
  const { offset, isLeaving } = slide;
  const { onRequestClose, stops, closesByDrag = true } = props;
  const dragged = { slide, visibleHeight, stops, staysOpen: ignoreClose || !closesByDrag, onRequestClose };
  const drag = useSheetDrag(dragged);
  const isWhole = !PanGestureComponent;
  const { dragsContents = isWhole } = props;
  const contentDrag = useSheetDrag(dragged).enabled(dragsContents);
  useImperativeHandle(props.ref, () => ({
    moveTo: (to) => slide.settle(0, Math.max(0, visibleHeight - to)),
  }));
  useSheetReport(offset, visibleHeight, props.animatedValue, props.heightValue);

  // While it closes, the back key must no longer close it.
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !show) setIsClosed(false);
  const close = () => {
    if (ignoreClose) return;
    if (onRequestClose) return onRequestClose();
    slide.closeByUser();
    setIsClosed(true);
  };
  const isLeft = isClosed || !show;
  useBackKey(!isLeft, close);

  const panelHeight = useDerivedValue(() => withTiming(visibleHeight + BOTTOM_VALUE, resizing));
  const raised = useDerivedValue(() => withTiming(show && !isLeaving.get() ? lift : 0, resizing));
  const isPinned = props.v2 && layerHeight !== undefined;
  const panelStyle = useAnimatedStyle(() => ({
    height: panelHeight.get(),
    top: isPinned ? layerHeight - panelHeight.get() : undefined,
    transform: [{ translateY: Math.max(offset.get(), 0) - raised.get() }],
  }));

  const header = (
    <>
      {props.hideHandle ? null : <SheetHandle />}
      {PanGestureComponent && !isValidElement(PanGestureComponent)
        ? createElement(PanGestureComponent as ComponentType)
        : PanGestureComponent}
    </>
  );
  const contentStyle = [styles.content, props.hideBottom ? null : { paddingBottom: edge + BOTTOM_VALUE }];

  return (
    <View ref={layer} onLayout={onLayout} style={styles.layer}>
      <GestureHandlerRootView style={styles.root}>
        <AppBottomSheetBackdrop
          {...{ offset, visibleHeight }}
          backdropOpacity={props.backdropOpacity ?? 0.4}
          closeWithAnimation={() => {
            // Until the sheet is up, this may be the second tap on the button that has opened it.
            if (isUp.current) close();
          }}
        />
        <Animated.View
          accessibilityViewIsModal
          onAccessibilityEscape={close}
          style={[styles.panel, isPinned && styles.pinned, isLeft && styles.left, props.style, panelStyle]}
        >
          <InSheetContext value={!props.hideBottom}>
            <View style={contentStyle}>
              <GestureDetector gesture={drag} touchAction="pan-x">
                <View collapsable={false} style={props.isHeaderInFront && styles.inFront}>
                  {header}
                </View>
              </GestureDetector>
              {isWhole || props.dragsContents !== undefined ? (
                <GestureDetector gesture={contentDrag} touchAction={dragsContents ? 'pan-x' : 'auto'}>
                  <View collapsable={false} style={styles.content}>
                    {props.children}
                  </View>
                </GestureDetector>
              ) : (
                props.children
              )}
            </View>
          </InSheetContext>
        </Animated.View>
      </GestureHandlerRootView>
    </View>
  );
}

interface AppBottomSheetBackdropProps {
  /** How far down the panel is moved. */
  offset: SharedValue<number>;
  visibleHeight: number;
  backdropOpacity: number;
  closeWithAnimation: () => void;
}

/** Dims the screen while the sheet is up. A tap closes the sheet. */
function AppBottomSheetBackdrop(props: AppBottomSheetBackdropProps) {
  const { offset, visibleHeight, backdropOpacity, closeWithAnimation } = props;
  const dimmed = useAnimatedStyle(() => ({
    opacity: interpolate(
      offset.get(),
      [BOTTOM_VALUE, visibleHeight],
      [backdropOpacity, 0],
      Extrapolation.CLAMP,
    ),
  }));
  return (
    <Backdrop onPress={closeWithAnimation}>
      <AnimatedVariantView variant="BlackBase" style={[StyleSheet.absoluteFill, dimmed]} />
    </Backdrop>
  );
}

interface SheetDrag {
  slide: SheetSlide;
  visibleHeight: number;
  /** Lower heights at which the sheet can also stop. */
  stops?: number[];
  staysOpen: boolean;
  /** Called instead of closing. */
  onRequestClose?: () => void;
}

/**
 * Lets the panel follow the finger. If it is let go more than a third of its lowest height down, it closes.
 * Otherwise it springs to the nearest height at which it can stop.
 */
function useSheetDrag({ slide, visibleHeight, stops = [], staysOpen, onRequestClose }: SheetDrag) {
  const { offset, isLeaving, throwOut, settle } = slide;
  const start = useSharedValue(BOTTOM_VALUE);
  const rests = [0, ...stops.map((stop) => Math.max(0, visibleHeight - stop))];
  const lowest = Math.max(...rests);
  return Gesture.Pan()
    .activeOffsetY([-DRAG_START, DRAG_START])
    .onStart(() => {
      start.set(offset.get());
    })
    .onUpdate(({ translationY }) => {
      if (isLeaving.get()) return;
      offset.set(Math.min(Math.max(start.get() + translationY, 0), visibleHeight + BOTTOM_VALUE));
    })
    .onEnd(({ velocityY }) => {
      if (isLeaving.get()) return;
      const lowered = offset.get();
      if (lowered - lowest > (visibleHeight - lowest) / 3 && !staysOpen) {
        if (onRequestClose) scheduleOnRN(onRequestClose);
        else throwOut(velocityY);
        return;
      }
      const distance = (rest: number) => Math.abs(lowered - BOTTOM_VALUE - rest);
      const nearest = rests.reduce((one, other) => (distance(other) < distance(one) ? other : one));
      settle(lowered > BOTTOM_VALUE ? velocityY : 0, nearest);
    });
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...clipped, zIndex: 5 },
  root: { flex: 1, justifyContent: 'flex-end' },
  panel: { backgroundColor: 'white', borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet },
  pinned: { position: 'absolute', left: 0, right: 0 },
  // While the sheet closes, a second tap on one of its buttons must not do the work again.
  left: { pointerEvents: 'none' },
  content: { flex: 1 },
  inFront: { zIndex: 1 },
});

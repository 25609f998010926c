import {
  createElement,
  isValidElement,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  type WithSpringConfig,
  withTiming,
} from 'react-native-reanimated';
import { corner } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { isIos } from '@/platform/device';
import { setTranslucentStatusBar } from '@/platform/window';
import { clipped } from '@/ui-kit/view/clipped';
import { AppBottomSheetBackdrop } from './AppBottomSheetBackdrop';
import { BOTTOM_VALUE, resizing } from './sheet-motion';
import { SheetHandle } from './SheetHandle';
import { useBackKey } from './use-back-key';
import { useDialog } from './use-dialog';
import { useSheetDrag } from './use-sheet-drag';
import { useSheetReport, type ReportHolder } from './use-sheet-report';
import { useSheetRoom } from './use-sheet-room';
import { useSheetSlide } from './use-sheet-slide';
import { useInFront } from './window-context';

export interface OpenSheetProps {
  show: boolean;
  /** What a screen reader calls the sheet; its first heading, or else its first text, when there is none. */
  name?: string;
  /** What shows of the open sheet, in points of the device. */
  height: number;
  /** Called when the sheet is up: the moment to draw contents that are heavy. */
  onOpenAnimationFinished?: () => void;
  hideHandle?: boolean;
  /** Leaves out the room for the bottom inset. */
  hideBottom?: boolean;
  /** A header that, with the handle, is all that drags the sheet, so that the children below can scroll. */
  PanGestureComponent?: ReactElement | ComponentType;
  /** The header's buttons take taps on more than they show, which lies over what follows. */
  isHeaderInFront?: boolean;
  /** For sheets that avoid the keyboard themselves. */
  notToAddKeyboardListener?: boolean;
  /** Most sheets with fields bring a keyboard-avoiding view for iOS; this one leaves it to the sheet. */
  avoidsKeyboardOnIos?: boolean;
  /** The user can't close the sheet; the host still can. */
  ignoreClose?: boolean;
  /** Places the panel from the top, where a window that shrinks for the keyboard doesn't move it. */
  v2?: boolean;
  /** Receives how far the sheet is open. */
  animatedValue?: ReportHolder;
  /** Receives the height of the open sheet. */
  heightValue?: ReportHolder;
  /** Whether the children drag the sheet too; those that scroll must not. Without `PanGestureComponent` they do. */
  dragsContents?: boolean;
  /** Lower heights at which the sheet can rest as well. */
  stops?: number[];
  /** A drag down closes the sheet. */
  closesByDrag?: boolean;
  backdropOpacity?: number;
  /** Asks the host to close in place of closing for the user. */
  onRequestClose?: () => void;
  /** Of the way up, in place of an even pace. */
  spring?: WithSpringConfig;
  /** Moves the open sheet to a height. */
  ref?: Ref<{ moveTo: (height: number) => void }>;
  /** Of the panel. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

interface Props extends OpenSheetProps {
  onGone: (byUser: boolean) => void;
}

/** The sheet from the start of its way up to the end of its way down. */
export function OpenSheet({ show, height, ignoreClose = false, PanGestureComponent, ...props }: Props) {
  const { bottom } = useCustomInsets();
  const layer = useRef<View>(null);
  useDialog(layer, props.name);
  useEffect(setTranslucentStatusBar, []);

  const isAvoiding = isIos ? props.avoidsKeyboardOnIos : !props.notToAddKeyboardListener;
  const avoidsKeyboard = Boolean(useInFront() && show && isAvoiding);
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

  // On its way out it no longer counts as something to go back from.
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
  const contentStyle = [styles.content, props.hideBottom ? null : { paddingBottom: bottom + BOTTOM_VALUE }];

  return (
    <View ref={layer} onLayout={onLayout} style={styles.layer}>
      <GestureHandlerRootView style={styles.root}>
        <AppBottomSheetBackdrop
          {...{ offset, visibleHeight }}
          backdropOpacity={props.backdropOpacity ?? 0.4}
          closeWithAnimation={() => {
            // The second tap of a hasty finger on the button that has opened the sheet.
            if (isUp.current) close();
          }}
        />
        <Animated.View
          accessibilityViewIsModal
          onAccessibilityEscape={close}
          style={[styles.panel, isPinned && styles.pinned, isLeft && styles.left, props.style, panelStyle]}
        >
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
        </Animated.View>
      </GestureHandlerRootView>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...clipped, zIndex: 5 },
  root: { flex: 1, justifyContent: 'flex-end' },
  panel: { backgroundColor: 'white', borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet },
  pinned: { position: 'absolute', left: 0, right: 0 },
  // A second tap on a button that closes the sheet must not do its work twice.
  left: { pointerEvents: 'none' },
  content: { flex: 1 },
  inFront: { zIndex: 1 },
});

import {
  createElement,
  isValidElement,
  useEffect,
  useEffectEvent,
  useRef,
  type ComponentType,
  type ReactElement,
  type ReactNode,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { useCustomInsets } from '@/foundation/sizing';
import { onBackPress } from '@/platform/back';
import { setTranslucentStatusBar } from '@/platform/window';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { clipped } from '@/ui-kit/view/clipped';
import { Backdrop } from './Backdrop';
import { BOTTOM_VALUE, resizing } from './sheet-motion';
import { SheetHandle } from './SheetHandle';
import { useDialog } from './use-dialog';
import { useHostFocused } from './use-host-focused';
import { useSheetDrag } from './use-sheet-drag';
import { useSheetReport, type ReportHolder } from './use-sheet-report';
import { useSheetRoom } from './use-sheet-room';
import { useSheetSlide } from './use-sheet-slide';

export interface OpenSheetProps {
  show: boolean;
  /** What shows of the open sheet, in points of the device. */
  height: number;
  /** Called when the sheet is up: the moment to draw contents that are heavy. */
  onOpenAnimationFinished?: () => void;
  hideHandle?: boolean;
  /** Leaves out the room for the bottom inset. */
  hideBottom?: boolean;
  /** A header that, with the handle, is all that drags the sheet, so that the children below can scroll. */
  PanGestureComponent?: ReactElement | ComponentType;
  /** For sheets that avoid the keyboard themselves. */
  notToAddKeyboardListener?: boolean;
  /** The user can't close the sheet; the host still can. */
  ignoreClose?: boolean;
  /** Places the panel from the top, where a window that shrinks for the keyboard doesn't move it. */
  v2?: boolean;
  /** Receives how far the sheet is open. */
  animatedValue?: ReportHolder;
  /** Receives the height of the open sheet. */
  heightValue?: ReportHolder;
  children?: ReactNode;
}

interface Props extends OpenSheetProps {
  onGone: (byUser: boolean) => void;
}

/** The sheet from the start of its way up to the end of its way down. */
export function OpenSheet({ show, height, ignoreClose = false, PanGestureComponent, ...props }: Props) {
  const { bottom } = useCustomInsets();
  const isFocused = useHostFocused();
  const layer = useRef<View>(null);
  useDialog(layer);
  useEffect(setTranslucentStatusBar, []);

  const avoidsKeyboard = show && isFocused && !props.notToAddKeyboardListener;
  const { layerHeight, wholeHeight, visibleHeight, lift, onLayout } = useSheetRoom(height, avoidsKeyboard);
  const { onOpenAnimationFinished, onGone } = props;
  const slide = useSheetSlide({
    show,
    closedOffset: wholeHeight + BOTTOM_VALUE,
    onOpened: onOpenAnimationFinished,
    onGone,
  });
  const { offset, isLeaving } = slide;
  const drag = useSheetDrag(slide, visibleHeight, ignoreClose);
  useSheetReport(offset, visibleHeight, props.animatedValue, props.heightValue);

  const close = () => {
    if (!ignoreClose) slide.closeByUser();
  };
  const onBack = useEffectEvent(() => {
    close();
    return true;
  });
  useEffect(() => (show && isFocused ? onBackPress(() => onBack()) : undefined), [show, isFocused]);

  const backdropStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [BOTTOM_VALUE, visibleHeight], [0.4, 0], Extrapolation.CLAMP),
  }));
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
        <Backdrop onPress={close}>
          <AnimatedVariantView variant="BlackBase" style={[StyleSheet.absoluteFill, backdropStyle]} />
        </Backdrop>
        <Animated.View
          accessibilityViewIsModal
          onAccessibilityEscape={close}
          style={[styles.panel, isPinned && styles.pinned, panelStyle]}
        >
          {PanGestureComponent ? (
            <View style={contentStyle}>
              <GestureDetector gesture={drag} touchAction="pan-x">
                <View collapsable={false}>{header}</View>
              </GestureDetector>
              {props.children}
            </View>
          ) : (
            <GestureDetector gesture={drag} touchAction="pan-x">
              <View collapsable={false} style={contentStyle}>
                {header}
                {props.children}
              </View>
            </GestureDetector>
          )}
        </Animated.View>
      </GestureHandlerRootView>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...clipped, zIndex: 5 },
  root: { flex: 1, justifyContent: 'flex-end' },
  panel: { backgroundColor: 'white', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  pinned: { position: 'absolute', left: 0, right: 0 },
  content: { flex: 1 },
});

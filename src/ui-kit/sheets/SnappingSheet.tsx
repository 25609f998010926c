import BottomSheet, { type BottomSheetProps } from '@gorhom/bottom-sheet';
import { createContext, use, useRef, type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { height } from '@/foundation/sizing';
import { useKeyboardHeight } from '@/platform/keyboard';
import { Backdrop } from './Backdrop';
import { HandelComponent, type HandelComponentProps } from './HandelComponent';
import { SheetWindow } from './SheetWindow';
import { useBrowserKeyboard } from './use-browser-keyboard';
import { useDialog } from './use-dialog';
import { even, useSnappingClose } from './use-snapping-close';

export interface SnappingSheetProps extends Omit<BottomSheetProps, 'onClose' | 'snapPoints'> {
  isOpenModal: boolean;
  /** The first is nearly closed, the last is where the sheet opens. */
  snapPoints?: (string | number)[];
  title?: string;
  backArrow?: boolean;
  noClose?: boolean;
  /** Leaves the screen behind undimmed; a tap there closes the sheet all the same. */
  noOverlay?: boolean;
  /** Shows the sheet above the header and the tab bar. */
  wrappedOnModal?: boolean;
  /** Takes the sheet away the moment it is dragged down. */
  forceClose?: boolean;
  /** Moves with the keyboard at an even pace, without the spring. */
  config2?: boolean;
  onClosing?: () => void;
  onGone: () => void;
}

const openIndex = 3;
const defaultSnapPoints = ['1', '30%', '50%', '92%'];

/** The animation library takes a finger's speed away from the goal for an overshoot and would jump there. */
const spring = { damping: 60, mass: 2, stiffness: 300, overshootClamping: true, velocity: 0 };

const HandleContext = createContext<HandelComponentProps>({ onCloseBottomSheet() {} });
const Handle = () => <HandelComponent {...use(HandleContext)} />;

export function SnappingSheet(props: SnappingSheetProps) {
  const { isOpenModal, snapPoints = defaultSnapPoints, title, backArrow, noClose = true, ...others } = props;
  const {
    noOverlay,
    wrappedOnModal,
    forceClose,
    config2,
    onClosing,
    onGone,
    onChange,
    children,
    ...sheetProps
  } = others;
  const isKeyboardUp = useKeyboardHeight() > 0;
  const { sheet, animatedIndex, requestClose, finish } = useSnappingClose({
    isOpenModal,
    openIndex,
    isKeyboardUp,
    onClosing,
    onGone,
  });
  const layer = useRef<View>(null);
  useDialog(layer);

  const settle: BottomSheetProps['onChange'] = (index, ...rest) => {
    if (index === 0 && !forceClose) sheet.current?.forceClose(even);
    else if (index <= 0) finish();
    onChange?.(index, ...rest);
  };

  const overlay = { animatedIndex, isClear: noOverlay, onPress: requestClose };
  const contents = (
    <Overlay {...overlay} ref={wrappedOnModal ? layer : undefined} isInner>
      <HandleContext
        value={{
          onCloseBottomSheet: requestClose,
          showStepTwo: title,
          customTitleText: title,
          noClose,
          backArrow,
        }}
      >
        <BottomSheet
          ref={sheet}
          accessible={false}
          accessibilityRole={null}
          accessibilityLabel={null}
          animatedIndex={animatedIndex}
          index={openIndex}
          snapPoints={snapPoints}
          enableDynamicSizing={false}
          enablePanDownToClose
          keyboardBehavior="fillParent"
          keyboardBlurBehavior="restore"
          android_keyboardInputMode="adjustResize"
          animationConfigs={config2 && isKeyboardUp ? even : spring}
          handleComponent={Handle}
          {...sheetProps}
          onChange={settle}
          onAnimate={(from, to, ...rest) => {
            // Let go near the lower end it leaves at once; its spring would take a second over the last points.
            if (to <= 0) requestClose();
            sheetProps.onAnimate?.(from, to, ...rest);
          }}
          onClose={finish}
        >
          {children}
        </BottomSheet>
      </HandleContext>
    </Overlay>
  );
  if (!wrappedOnModal) {
    return (
      <Overlay {...overlay} ref={layer}>
        {contents}
      </Overlay>
    );
  }
  return (
    <SheetWindow onRequestClose={requestClose}>
      <GestureHandlerRootView>{contents}</GestureHandlerRootView>
    </SheetWindow>
  );
}

interface OverlayProps {
  animatedIndex: SharedValue<number>;
  isClear?: boolean;
  isInner?: boolean;
  onPress: () => void;
  ref?: RefObject<View | null>;
  children: ReactNode;
}

function Overlay({ animatedIndex, isClear, isInner, onPress, ref, children }: OverlayProps) {
  const browserKeyboard = useBrowserKeyboard();
  const dimmed = useAnimatedStyle(() => {
    const shade = isClear ? 0 : interpolate(animatedIndex.get(), [-1, 1], [0, 0.3], Extrapolation.CLAMP);
    return { backgroundColor: `rgba(0,0,0,${shade})` };
  });
  return (
    <Animated.View
      ref={ref}
      style={[styles.overlay, isInner && [styles.inner, { bottom: browserKeyboard }], dimmed]}
    >
      <Backdrop onPress={onPress} />
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, top: -height(20), zIndex: 100 },
  inner: { elevation: 5 },
});

import BottomSheet, {
  BottomSheetView,
  type BottomSheetBackdropProps,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import { createContext, use, useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLiveWindow } from '@/platform/window';
import { AppBottomSheetBackdrop } from './AppBottomSheetBackdrop';
import { type useAnimatedBottomSheetAnimation } from './use-animated-bottom-sheet-animation';
import { useBrowserKeyboard } from './use-browser-keyboard';
import { useDialog } from './use-dialog';
import { useSinking } from './use-sinking';
import { useStyle } from './use-style';

const BackdropContext = createContext<{ closeWithAnimation: () => void; backdropOpacity?: number }>({
  closeWithAnimation() {},
});
const Backdrop = (props: BottomSheetBackdropProps) => (
  <AppBottomSheetBackdrop {...props} {...use(BackdropContext)} />
);

export interface RisingSheetProps extends Omit<BottomSheetProps, 'animationConfigs' | 'style'> {
  backdropOpacity?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  animation: ReturnType<typeof useAnimatedBottomSheetAnimation>;
  onClosing: () => void;
  onGone: () => void;
}

/** The sheet while its window is there. */
export function RisingSheet({ animation, onClosing, onGone, backdropOpacity, ...props }: RisingSheetProps) {
  const { children, style, contentContainerStyle, topInset = 0, ...sheetProps } = props;
  const layer = useRef<View>(null);
  useDialog(layer);
  const sheetStyle = useStyle<ViewStyle>(() => [styles.shadow, style], [style]);

  const browserKeyboard = useBrowserKeyboard();

  // Dragged or told to go, the sheet is gone when its top edge passes the lower end of the window.
  const { height } = useLiveWindow();
  const top = useSharedValue(0);
  const sunk = useSinking(onGone);
  useAnimatedReaction(
    () => top.get() + topInset > 0.995 * height,
    (isBelow, wasBelow) => {
      if (isBelow && wasBelow === false) scheduleOnRN(sunk);
    },
  );

  return (
    <GestureHandlerRootView>
      <View ref={layer} style={[styles.layer, { marginBottom: browserKeyboard }]}>
        <BackdropContext value={{ closeWithAnimation: onClosing, backdropOpacity }}>
          <BottomSheet
            ref={animation.bottomSheetRef}
            accessible={false}
            accessibilityRole={null}
            accessibilityLabel={null}
            index={0}
            snapPoints={defaultSnapPoints}
            enableDynamicSizing={false}
            enablePanDownToClose
            keyboardBehavior="fillParent"
            keyboardBlurBehavior="restore"
            android_keyboardInputMode="adjustPan"
            animationConfigs={animation.animationConfigs}
            animatedPosition={top}
            backdropComponent={Backdrop}
            backgroundStyle={styles.background}
            handleIndicatorStyle={styles.indicator}
            style={sheetStyle}
            topInset={topInset}
            {...sheetProps}
          >
            <BottomSheetView style={[styles.content, contentContainerStyle]}>{children}</BottomSheetView>
          </BottomSheet>
        </BackdropContext>
      </View>
    </GestureHandlerRootView>
  );
}

const defaultSnapPoints = ['50%'];

const styles = StyleSheet.create({
  layer: { flex: 1 },
  shadow: { boxShadow: '0 2px 3.84px rgba(0, 0, 0, 0.25)', elevation: 5 },
  background: { backgroundColor: 'white' },
  indicator: { width: 40, height: 4, alignSelf: 'center', backgroundColor: '#DDDDDD' },
  content: { flexGrow: 1 },
});

import { type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { Backdrop } from './Backdrop';

export interface AppBottomSheetBackdropProps extends BottomSheetBackdropProps {
  closeWithAnimation: () => void;
  backdropOpacity?: number;
}

/** Dims the screen as far as the sheet is up; a tap closes the sheet. */
export function AppBottomSheetBackdrop({
  animatedIndex,
  closeWithAnimation,
  backdropOpacity = 0.5,
}: AppBottomSheetBackdropProps) {
  const dimmed = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.get(), [-1, 0], [0, backdropOpacity], Extrapolation.CLAMP),
  }));
  return (
    <Backdrop onPress={closeWithAnimation}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.black, dimmed]} />
    </Backdrop>
  );
}

const styles = StyleSheet.create({ black: { backgroundColor: '#000' } });

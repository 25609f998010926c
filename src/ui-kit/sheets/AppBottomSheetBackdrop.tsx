import { type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';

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
    <Pressable aria-hidden tabIndex={-1} onPress={closeWithAnimation} style={StyleSheet.absoluteFill}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.black, dimmed]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ black: { backgroundColor: '#000' } });

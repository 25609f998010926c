import { StyleSheet } from 'react-native';
import { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { Backdrop } from './Backdrop';
import { BOTTOM_VALUE } from './sheet-motion';

interface AppBottomSheetBackdropProps {
  /** How far down the panel lies. */
  offset: SharedValue<number>;
  visibleHeight: number;
  backdropOpacity: number;
  closeWithAnimation: () => void;
}

/** Dims the screen as far as the sheet is up; a tap closes the sheet. */
export function AppBottomSheetBackdrop(props: AppBottomSheetBackdropProps) {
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

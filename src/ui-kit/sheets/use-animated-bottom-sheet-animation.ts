import type BottomSheet from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { type WithSpringConfig } from 'react-native-reanimated';

/** Without a speed of its own: the spring would take one away from its goal for an overshoot, and jump. */
export const DEFAULT_ANIMATION_CONFIG = {
  damping: 35,
  mass: 0.8,
  stiffness: 300,
  overshootClamping: true,
  velocity: 0,
} satisfies WithSpringConfig;

export type SheetAnimationConfig = Partial<typeof DEFAULT_ANIMATION_CONFIG>;

export function useAnimatedBottomSheetAnimation(animationConfig?: SheetAnimationConfig) {
  const bottomSheetRef = useRef<BottomSheet>(null);
  const isSheetOpen = useRef(false);
  return {
    bottomSheetRef,
    isSheetOpen,
    animationConfigs: { ...DEFAULT_ANIMATION_CONFIG, ...animationConfig },
    handlePresent: () => {
      bottomSheetRef.current?.expand();
      isSheetOpen.current = true;
    },
    handleDismiss: () => {
      bottomSheetRef.current?.close();
      isSheetOpen.current = false;
    },
  };
}

import { useRef } from 'react';
import { type WithSpringConfig } from 'react-native-reanimated';
import { useModalState } from './use-modal-state';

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
  const modal = useModalState();
  const bottomSheetRef = useRef<{ moveTo: (height: number) => void }>(null);
  const isSheetOpen = useRef(false);
  return {
    modal,
    bottomSheetRef,
    isSheetOpen,
    animationConfigs: { ...DEFAULT_ANIMATION_CONFIG, ...animationConfig },
    handlePresent: () => {
      modal.onShow();
      isSheetOpen.current = true;
    },
    handleDismiss: () => {
      modal.onClose();
      isSheetOpen.current = false;
    },
  };
}

import type BottomSheet from '@gorhom/bottom-sheet';
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { RisingSheet, type RisingSheetProps } from './RisingSheet';
import { SheetWindow } from './SheetWindow';
import {
  useAnimatedBottomSheetAnimation,
  type SheetAnimationConfig,
} from './use-animated-bottom-sheet-animation';

export interface AppAnimatedBottomSheetHandle extends Omit<BottomSheet, 'close' | 'collapse' | 'forceClose'> {
  open: () => void;
  close: () => void;
  /** Lowers the sheet to its first snap point on its way out. */
  collapse: () => void;
  /** Takes the sheet away without an animation. */
  forceClose: () => void;
}

export interface AppAnimatedBottomSheetProps extends Omit<
  RisingSheetProps,
  'animation' | 'onClosing' | 'onGone'
> {
  ref?: Ref<AppAnimatedBottomSheetHandle>;
  /** Replaces single settings of the spring. */
  animationConfig?: SheetAnimationConfig;
  /** Called when the sheet has slid out of sight. */
  onCloseAfterAnimation?: () => void;
}

/** How long the window stays at most once the sheet was told to close. */
const CLOSING = 400;

/** A sheet in a window of its own that the host opens and closes through its reference. */
export function AppAnimatedBottomSheet({
  ref,
  onCloseAfterAnimation,
  ...props
}: AppAnimatedBottomSheetProps) {
  const { animationConfig, ...sheetProps } = props;
  const [isVisible, setIsVisible] = useState(false);
  const animation = useAnimatedBottomSheetAnimation(animationConfig);
  const { bottomSheetRef, isSheetOpen: isOpenRef, handleDismiss } = animation;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const hide = () => {
    clearTimeout(timer.current);
    isOpenRef.current = false;
    setIsVisible(false);
  };
  const finish = () => {
    hide();
    onCloseAfterAnimation?.();
  };
  const close = () => {
    handleDismiss();
    clearTimeout(timer.current);
    timer.current = setTimeout(finish, CLOSING);
  };
  const open = () => {
    clearTimeout(timer.current);
    setIsVisible(true);
    animation.handlePresent();
  };

  useImperativeHandle(ref, () => ({
    open,
    close,
    collapse: () => {
      bottomSheetRef.current?.collapse();
      close();
    },
    forceClose: hide,
    expand: (config) => bottomSheetRef.current?.expand(config),
    snapToIndex: (index, config) => bottomSheetRef.current?.snapToIndex(index, config),
    snapToPosition: (position, config) => bottomSheetRef.current?.snapToPosition(position, config),
  }));

  if (!isVisible) return null;
  return (
    <SheetWindow onRequestClose={close}>
      <RisingSheet {...sheetProps} animation={animation} onClosing={close} onGone={finish} />
    </SheetWindow>
  );
}

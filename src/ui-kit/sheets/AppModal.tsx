import { useImperativeHandle, type Ref } from 'react';
import { height as scaledHeight } from '@/foundation/sizing';
import { AppBottomSheet, type AppBottomSheetProps } from './AppBottomSheet';
import { useModalState } from './sheet-state';

interface SlidingPanel {
  show: () => void;
  hide: () => void;
}

interface AppModalProps extends Omit<AppBottomSheetProps, 'show'> {
  innerRef: Ref<SlidingPanel>;
}

/**
 * The kit's sheet for hosts that open and close it through a reference.
 * @deprecated Nothing uses it; take `Sheet`.
 */
export function AppModal({ innerRef, height, onClose, onCloseAnimationFinished, ...sheet }: AppModalProps) {
  const panel = useModalState();
  useImperativeHandle(innerRef, () => ({ show: panel.onShow, hide: panel.onClose }));
  if (!panel.visible) return null;
  return (
    <AppBottomSheet
      {...sheet}
      show={panel.show}
      height={scaledHeight(height)}
      onClose={() => {
        panel.onClose();
        onClose?.();
      }}
      onCloseAnimationFinished={() => {
        panel.onCloseAnimationFinished();
        onCloseAnimationFinished?.();
      }}
    />
  );
}

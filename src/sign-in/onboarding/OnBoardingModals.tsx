import { type SharedValue } from 'react-native-reanimated';
import { SignInSheet } from '@/sign-in/pager/SignInSheet';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';

interface OnBoardingModalsProps {
  loginModalState: ReturnType<typeof useModalState>;
  /** Changes the phone number of the signed-in patient. */
  updateMode?: boolean;
  /** Receives how far the sheet is open. */
  translateYModal?: SharedValue<number>;
}

export function OnBoardingModals({ loginModalState, updateMode, translateYModal }: OnBoardingModalsProps) {
  const { show, visible, onClose, onCloseAnimationFinished } = loginModalState;
  if (!visible) return null;
  return (
    <SignInSheet
      show={show}
      updateMode={updateMode}
      animatedValue={translateYModal}
      onClose={onClose}
      onCloseAnimationFinished={onCloseAnimationFinished}
    />
  );
}

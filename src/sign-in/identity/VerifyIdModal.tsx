import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { useOpenedSheet } from '@/ui-kit/sheets/sheet-state';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { IdentitySheet } from './IdentitySheet';
import { IdentitySteps, useIdentitySteps, type VerifyIdentity } from './IdentitySteps';
import { ModalHeader } from './ModalHeader';

interface VerifyIdModalProps {
  show: boolean;
  setShow: (show: boolean) => void;
  verifyIdNumber: VerifyIdentity;
  /** Called when the patient leaves the result. */
  onFinishVerify?: () => void;
  /** Receives how far the sheet is open. */
  translateYModal?: SharedValue<number>;
}

/** Verifies the patient's identity in five steps. Closing it keeps the entries, but not the step. */
export function VerifyIdModal(props: VerifyIdModalProps) {
  const { show, setShow, verifyIdNumber, onFinishVerify, translateYModal } = props;
  const steps = useIdentitySteps();
  const [wasShown, setWasShown] = useState(false);
  if (show !== wasShown) {
    setWasShown(show);
    if (show) steps.beginAnew();
  }
  const close = () => {
    setShow(false);
    if (steps.isAtEnd) onFinishVerify?.();
  };
  const opened = useOpenedSheet({ show, onClose: close });
  if (!opened) return null;
  return (
    <SheetWindow onRequestClose={close}>
      <IdentitySheet
        show={show}
        onClose={close}
        onCloseAnimationFinished={opened.onCloseAnimationFinished}
        translateYModal={translateYModal}
        header={
          <ModalHeader page={steps.page} isVerificationMode={steps.isVerificationMode} onClose={close} />
        }
      >
        <IdentitySteps
          {...{ steps, verifyIdNumber }}
          onDone={() => (onFinishVerify ? onFinishVerify() : setShow(false))}
        />
      </IdentitySheet>
    </SheetWindow>
  );
}

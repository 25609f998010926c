import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { PageRow } from '@/ui-kit/pages/PageRow';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { IdentitySheet } from './IdentitySheet';
import { EnterBirthdate } from './pages/EnterBirthdate';
import { EnterIDNumber } from './pages/EnterIDNumber';
import { EnterName } from './pages/EnterName';
import { ModalFooter, type VerifyIdentity } from './pages/ModalFooter';
import { ModalHeader } from './pages/ModalHeader';
import { NationalityVerification } from './pages/NationalityVerification';
import { VerificationSuccess } from './pages/VerificationSuccess';
import { Step } from './Step';
import { STEPS } from './steps';
import { useIdentityForm } from './use-identity-form';

export interface VerifyIdModalProps {
  show: boolean;
  setShow: (show: boolean) => void;
  verifyIdNumber: VerifyIdentity;
  /** Called when the patient leaves the result. */
  onFinishVerify?: () => void;
  /** Follows how far the sheet has risen. */
  translateYModal?: SharedValue<number>;
}

/** Verifies the patient's identity in five steps. What was entered outlives a closing; the steps begin anew. */
export function VerifyIdModal({ show, setShow, onFinishVerify, ...props }: VerifyIdModalProps) {
  const form = useIdentityForm();
  const [isDrawn, onGone] = useDrawn(show);
  const [wasShown, setWasShown] = useState(false);
  const [page, setPage] = useState(0);
  const [error, setError] = useState<string>();
  const [isSending, setIsSending] = useState(false);

  if (show !== wasShown) {
    setWasShown(show);
    if (show) {
      setPage(0);
      setError(undefined);
    }
  }
  if (!isDrawn) return null;

  const close = () => {
    setShow(false);
    if (page === STEPS.result) onFinishVerify?.();
  };
  const send: VerifyIdentity = (...identity) => {
    setIsSending(true);
    return props.verifyIdNumber(...identity).finally(() => setIsSending(false));
  };

  const result = { page, setPage, error, setError };
  return (
    <SheetWindow onRequestClose={close}>
      <IdentitySheet
        show={show}
        onClose={close}
        onCloseAnimationFinished={onGone}
        translateYModal={props.translateYModal}
        header={<ModalHeader page={page} isVerificationMode={form.isVerificationMode} onClose={close} />}
      >
        <PageRow index={page}>
          <Step at={STEPS.who} page={page}>
            <NationalityVerification {...form} />
          </Step>
          <Step scrolls at={STEPS.name} page={page}>
            <EnterName {...form} />
          </Step>
          <Step scrolls at={STEPS.number} page={page}>
            <EnterIDNumber {...form} />
          </Step>
          <Step at={STEPS.birthDate} page={page}>
            <EnterBirthdate {...form} isLocked={isSending} />
          </Step>
          <Step at={STEPS.result} page={page}>
            <VerificationSuccess {...result} setShow={setShow} onFinishVerify={onFinishVerify} />
          </Step>
        </PageRow>
        <ModalFooter {...form} {...result} verifyIdNumber={send} />
      </IdentitySheet>
    </SheetWindow>
  );
}

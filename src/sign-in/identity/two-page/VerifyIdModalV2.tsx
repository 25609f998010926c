/*
 * Holds the form and its result as two pages of one sheet. The page number and the error are kept
 * here because both pages need them: the form sets the error and moves to page 1, the result reads
 * it and may move back to 0. Closing is left to the host through `onClose`, which the window, the
 * header and both pages share.
 */
import { useState } from 'react';
import { type SharedValue } from 'react-native-reanimated';
import { strings } from '@/foundation/strings';
import { IdentitySheet } from '@/sign-in/identity/IdentitySheet';
import { Step } from '@/sign-in/identity/Step';
import { PageRow } from '@/ui-kit/pages/PageRow';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { VerificationResult } from '@/sign-in/identity/pages/VerificationResult';
import { FormPage } from './FormPage';

export interface VerifyIdModalV2Props {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  /** Called after `onClose` when the patient goes on from a success. */
  onComplete?: () => void;
  /** Follows how far the sheet has risen. */
  translateYModal?: SharedValue<number>;
}

/** Verifies a citizen's or a resident's identity with one form. It is there for as long as its host draws it. */
export function VerifyIdModalV2({ onComplete, ...sheet }: VerifyIdModalV2Props) {
  // `onComplete` has been taken out of `sheet`, as it concerns the result alone; `onClose` stays
  // in it for `IdentitySheet`.
  const { onClose } = sheet;
  const [page, setPage] = useState(0);
  // Undefined stands for a success once page 1 is reached.
  const [error, setError] = useState<string>();
  // The result is created on page 1 and dropped on leaving it, so each attempt mounts a new one.
  // The form is handed to its step on either page.
  return (
    <SheetWindow onRequestClose={onClose}>
      <IdentitySheet
        {...sheet}
        header={<ModalHeader title={strings.personalVerification} onClose={onClose} />}
      >
        <PageRow index={page}>
          <Step at={0} page={page}>
            <FormPage onClose={onClose} setPage={setPage} setError={setError} />
          </Step>
          <Step at={1} page={page}>
            {page === 1 ? (
              <ResultPage error={error} setPage={setPage} onClose={onClose} onComplete={onComplete} />
            ) : null}
          </Step>
        </PageRow>
      </IdentitySheet>
    </SheetWindow>
  );
}

interface ResultPageProps {
  error?: string;
  setPage: (page: number) => void;
  onClose: () => void;
  onComplete?: () => void;
}

function ResultPage({ error, setPage, onClose, onComplete }: ResultPageProps) {
  // The host hears of the closing first, so whatever `onComplete` opens comes after it.
  const goOn = () => {
    onClose();
    onComplete?.();
  };
  return (
    <VerificationResult
      error={error}
      message={strings.personalInformationVerified}
      buttonLabel={error ? strings.tryAgain : strings.continue}
      onPress={error ? () => setPage(0) : goOn}
    />
  );
}

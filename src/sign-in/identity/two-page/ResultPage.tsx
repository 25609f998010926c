/*
 * Shows how the verification went and picks the button for it. After a failure the button leads
 * back to page 0; after a success it closes the sheet and then calls `onComplete`, if there is
 * one.
 */
import { strings } from '@/foundation/strings';
import { VerificationResult } from '@/sign-in/identity/pages/VerificationResult';

interface ResultPageProps {
  error?: string;
  setPage: (page: number) => void;
  onClose: () => void;
  onComplete?: () => void;
}

export function ResultPage({ error, setPage, onClose, onComplete }: ResultPageProps) {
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

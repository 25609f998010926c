import { strings } from '@/foundation/strings';
import { STEPS } from '@/sign-in/identity/steps';
import { VerificationResult } from './VerificationResult';

interface VerificationSuccessProps {
  /** Why the last attempt failed, if it did. */
  error?: string;
  setError: (error: string | undefined) => void;
  page: number;
  setPage: (page: number) => void;
  setShow: (show: boolean) => void;
  onFinishVerify?: () => void;
}

/** The last step: how it went, and on from there. What was entered stays for another attempt. */
export function VerificationSuccess(props: VerificationSuccessProps) {
  const { error, setError, page, setPage, setShow, onFinishVerify } = props;
  // Drawn when it is reached, or its animation would be over by then.
  if (page !== STEPS.result) return null;

  const tryAgain = () => {
    setPage(STEPS.who);
    setError(undefined);
  };
  const finish = () => (onFinishVerify ? onFinishVerify() : setShow(false));
  return (
    <VerificationResult
      error={error}
      buttonLabel={error ? strings.tryAgain : strings.done2}
      onPress={error ? tryAgain : finish}
    />
  );
}

import { strings } from '@/foundation/strings';
import { firstDigitOf, type VerificationMode } from '@/sign-in/identity/checks';
import { ModalHeader as KitHeader } from '@/ui-kit/sheets/ModalHeader';

interface IdentityStep {
  /** The step of the identity check. */
  page: number;
  isVerificationMode: VerificationMode;
}

/** The title of the step. The last step has a title of its own. */
export const identityStepTitle = ({ page, isVerificationMode: mode }: IdentityStep) =>
  [
    strings.verifyNationalId2,
    strings.name,
    firstDigitOf(mode) ? strings.idNumber : strings.residenceID,
    strings.birthDate2,
  ][page];

/** The top of the sheet that verifies an identity. */
export function ModalHeader({ onClose, ...step }: IdentityStep & { onClose: () => void }) {
  const title = identityStepTitle(step);
  return <KitHeader title={title} hidesTitle={!title} page={step.page} onClose={onClose} />;
}

import { strings } from '@/foundation/strings';
import { firstDigitOf, type VerificationMode } from '@/sign-in/identity/checks';
import { ModalHeader as KitHeader } from '@/ui-kit/sheets/ModalHeader';

export interface ModalHeaderProps {
  onClose: () => void;
  /** The step of the identity check. */
  page?: number;
  isVerificationMode?: VerificationMode;
  /** The patient is verified already: the sheet shows documents, and its title names them. */
  isNationalId?: unknown;
  /** The sheet first explains why the identity is checked. */
  showUnspecifiedIdentity?: boolean;
  appointment?: unknown;
  selectedLang?: string | null;
  medicalReport?: unknown;
  halvioPlusId?: string;
  isPrescriptionSelected?: boolean;
  setIsPrescriptionSelected?: (isSelected: boolean) => void;
}

const stepTitle = (page: number | undefined, mode: VerificationMode) =>
  [
    strings.verifyNationalId2,
    strings.name,
    firstDigitOf(mode) ? strings.idNumber : strings.residenceID,
    strings.birthDate2,
  ][page ?? -1];

function titleOf(props: ModalHeaderProps) {
  if (props.showUnspecifiedIdentity) return undefined;
  if (!props.isNationalId) return stepTitle(props.page, props.isVerificationMode);
  if (props.halvioPlusId) return strings.halvioPlusSubscription;
  if (props.appointment || !props.selectedLang) return undefined;
  return props.medicalReport ? strings.medicalReport : strings.medicalPrescription;
}

/** The top of the sheets that verify an identity or show what needs one. */
export function ModalHeader(props: ModalHeaderProps) {
  const { onClose, page, isPrescriptionSelected, setIsPrescriptionSelected } = props;
  const title = titleOf(props);
  return (
    <KitHeader
      title={title}
      hidesTitle={!title}
      page={page}
      onBack={isPrescriptionSelected ? () => setIsPrescriptionSelected?.(false) : undefined}
      onClose={onClose}
    />
  );
}

export interface TransferredConsultantActionProps {
  /** Opens the booking sheet, once the patient has accepted the consultant. */
  setShowConsultModal: (show: boolean) => void;
  isTransfareOptionVasible: boolean;
  setTransfareOptionVasible: (isVisible: boolean) => void;
}

/** Asks whether an appointment may move to the consultant whose profile is open. */
export function TransferredConsultantActionHOC(_props: TransferredConsultantActionProps) {
  return null;
}

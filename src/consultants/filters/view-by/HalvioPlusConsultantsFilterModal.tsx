/*
 * Fills the shared two-option sheet with the texts for the membership and passes the host's flag
 * and setter straight through. The host keeps both the flag and the modal state; tapping an option
 * sets the flag and closes the sheet.
 */
import { strings } from '@/foundation/strings';
import { type useModalState } from '@/ui-kit/sheets/use-modal-state';
import { ViewByModal } from './ViewByModal';

export interface HalvioPlusConsultantsFilterModalProps {
  halvioPlusConsultantsModal: ReturnType<typeof useModalState>;
  isHalvioPlusConsultants: boolean;
  setIsHalvioPlusConsultants: (isHalvioPlusConsultants: boolean) => void;
}

/** Limits a list to the consultants whom the membership includes. */
export function HalvioPlusConsultantsFilterModal(props: HalvioPlusConsultantsFilterModalProps) {
  return (
    <ViewByModal
      modal={props.halvioPlusConsultantsModal}
      title={strings.halvioPlus}
      only={strings.showHalvioPlusConsultants}
      isLimited={props.isHalvioPlusConsultants}
      setIsLimited={props.setIsHalvioPlusConsultants}
    />
  );
}

import { strings } from '@/foundation/strings';
import { type GeneralApproval } from '@/server/patient';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface GeneralApprovalConfirmModalProps {
  show: boolean;
  toggleShow: () => void;
  onAccept: (declaration: GeneralApproval) => void;
  _onClickRightsAndResponsibilities?: () => void;
}

/** Holds the place of the sheet in which the consent to treatment is read and given. */
export function GeneralApprovalConfirmModal({ show, toggleShow }: GeneralApprovalConfirmModalProps) {
  return (
    <Sheet isTall state={useShownSheet(show, toggleShow)} title={strings.generalApproval}>
      <LaterNotice />
    </Sheet>
  );
}

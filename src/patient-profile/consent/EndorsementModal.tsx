import { strings } from '@/foundation/strings';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface EndorsementModalProps {
  show: boolean;
  onClose: () => void;
}

/** Holds the place of the sheet that asks for the guardian. */
export function EndorsementModal({ show, onClose }: EndorsementModalProps) {
  return (
    <Sheet isTall state={useShownSheet(show, onClose)} title={strings.guardianNeeded}>
      <LaterNotice />
    </Sheet>
  );
}

import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetMessage } from '@/ui-kit/sheets/SheetMessage';

/** The specialist has been asked for more of a medicine. */
export const RefillMedicalRequestSent = ({ state }: { state: SheetState }) => (
  <Sheet
    hidesTitle
    state={state}
    title={strings.askForRefill}
    action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
  >
    <SheetMessage>{strings.refillRequestBottomSheetText}</SheetMessage>
  </Sheet>
);

import { strings } from '@/foundation/strings';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { BeneficiaryRightsModal } from './BeneficiaryRightsModal';
import { GeneralEndorsementModal } from './GeneralEndorsementModal';
import { UserApprovalDocument } from './UserApprovalDocument';

const stay = () => {};
const nothing = { nameInput: '', relativeInput: '', phoneInput: '' };
const toRead = { ...nothing, setNameInput: stay, setRelativeInput: stay, setPhoneInput: stay };

/** For whom has signed the declaration before, and not yet accepted the rights: nothing is signed a second time. */
export function EndorsementSheet({ show, onClose }: { show: boolean; onClose: () => void }) {
  const declaration = useSheet();
  const rights = useSheet();
  return (
    <>
      <Sheet state={useShownSheet(show, onClose)} title={strings.generalApproval}>
        <GeneralEndorsementModal
          barIndex={3}
          onFirstBtnPress={() => declaration.open()}
          onSecondBtnPress={() => rights.open()}
          onClose={onClose}
        />
      </Sheet>
      <Sheet
        state={{ ...declaration, onClose: () => declaration.close() }}
        title={strings.theGeneralApproval}
      >
        <UserApprovalDocument approvedUserType="RELATIVE" {...toRead} />
      </Sheet>
      <BeneficiaryRightsModal show={rights.show} toggleShow={() => rights.close()} onAccept={stay} />
    </>
  );
}

import { strings } from '@/foundation/strings';
import { systemCalls } from '@/platform/system-calls';
import { bell, blue, outline } from '@/ui-kit/icons/draw';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';

const bellIcon = outline(bell, { color: blue });

/** The sheet stays while the patient is in the settings. */
async function openSettings() {
  systemCalls.openAccountSettings();
  return true;
}

interface CallKeepPermissionModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
}

/** Asks the patient to let the phone's own call screen ring for the app. */
export function CallKeepPermissionModal({ show, onClose, ...props }: CallKeepPermissionModalProps) {
  return (
    <SheetWindow name={strings.permissionsNeeded} onRequestClose={onClose}>
      <PermissionModal
        show={show}
        setShow={onClose}
        icon={bellIcon}
        message={strings.allowCallsToBeReceived}
        openSettings={openSettings}
        {...props}
      />
    </SheetWindow>
  );
}

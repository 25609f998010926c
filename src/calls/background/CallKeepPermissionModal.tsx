import { strings } from '@/foundation/strings';
import { systemCalls } from '@/platform/system-calls';
import { blue, outline } from '@/ui-kit/icons/draw';
import { bell } from '@/ui-kit/icons/shapes';
import { PermissionWindow } from '@/ui-kit/sheets/PermissionWindow';

const bellIcon = outline(bell, { color: blue });

/** The sheet stays while the patient is in the settings. */
async function openSettings() {
  await systemCalls.openAccountSettings();
  return true;
}

interface CallKeepPermissionModalProps {
  show: boolean;
  onClose: () => void;
}

/** Asks the patient to let the phone's own call screen ring for the app. */
export const CallKeepPermissionModal = ({ show, onClose }: CallKeepPermissionModalProps) => (
  <PermissionWindow
    state={{ show, onClose }}
    icon={bellIcon}
    message={strings.allowCallsToBeReceived}
    openSettings={openSettings}
  />
);

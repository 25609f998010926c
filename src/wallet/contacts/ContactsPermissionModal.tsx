import { strings } from '@/foundation/strings';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { contactsModalIcon } from './icons';

/** Only the settings can give back what was refused. It stays behind them. */
export function ContactsPermissionModal({ state }: { state: SheetState }) {
  return (
    <SheetWindow name={strings.permissionsNeeded} onRequestClose={state.onClose}>
      <PermissionModal
        show={state.show}
        setShow={state.onClose}
        icon={contactsModalIcon}
        message={strings.contactPermissionMessage}
        onCloseAnimationFinished={state.onCloseAnimationFinished}
      />
    </SheetWindow>
  );
}

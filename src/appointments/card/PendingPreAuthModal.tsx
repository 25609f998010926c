import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Says that the insurer hasn't answered yet. */
export function PendingPreAuthModal({ state }: { state: SheetState }) {
  return (
    <Sheet
      state={state}
      title={strings.status2}
      action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
    >
      <AppText look="body" textAlign="center">
        {strings.pendingPreAuthMessage}
      </AppText>
    </Sheet>
  );
}

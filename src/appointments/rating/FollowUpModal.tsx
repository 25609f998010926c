import { useRtl } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

/** Says that a session follows up on an earlier one. */
export function FollowUpModal({ state }: { state: SheetState }) {
  const rtl = useRtl();
  return (
    <Sheet
      state={state}
      title={strings.AppointmentFollowUp}
      action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
    >
      <AppText look="body" size={rtl ? 20 : 17} textAlign="center">
        {strings.followUpMessage}
      </AppText>
    </Sheet>
  );
}

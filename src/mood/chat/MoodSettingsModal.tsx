import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Holds the place of the sheet in which a mood is noted. */
export function MoodSettingsModal({ state }: { state: SheetState }) {
  return (
    <Sheet isTall state={state} title={strings.howAreYouToday}>
      <LaterNotice />
    </Sheet>
  );
}

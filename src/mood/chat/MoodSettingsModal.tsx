import { type SharedValue } from 'react-native-reanimated';
import { strings } from '@/foundation/strings';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

interface MoodSettingsModalProps {
  state: SheetState;
  /** Receives how far the sheet is open, for the page behind it. */
  translateYModal?: SharedValue<number>;
}

/** Holds the place of the sheet in which a mood is noted. */
export function MoodSettingsModal({ state, translateYModal }: MoodSettingsModalProps) {
  return (
    <Sheet isTall state={state} animatedValue={translateYModal} title={strings.howAreYouToday}>
      <LaterNotice />
    </Sheet>
  );
}

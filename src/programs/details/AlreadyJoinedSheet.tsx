import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

export type AlreadyJoined = {
  programId: string;
  /** The patient's running subscription to the program. */
  programSubscriptionId: string;
  onBuyAgain: () => void;
};

/** Tells patients that they have the program already, so that nobody pays twice without knowing it. */
export function AlreadyJoinedSheet({ state }: { state: ReturnType<typeof useSheet<AlreadyJoined>> }) {
  const open = () => {
    const { programId, programSubscriptionId } = state.value;
    // If the program's page lies below, it now shows the program as joined.
    state.close(() => navigate('program-details', { programId, programSubscriptionId }, { pop: true }));
  };
  return (
    <Sheet
      state={state}
      title={strings.hasProgramAlready}
      hidesTitle
      action={
        <ButtonPair
          first={{ btnText: strings.buyAgain, onPress: () => state.close(state.value.onBuyAgain) }}
          second={{ kind: 'main', btnText: strings.openIt, onPress: open }}
        />
      }
    >
      <AppText accessibilityRole="header" look="body" textAlign="center">
        {strings.hasProgramAlready}
      </AppText>
    </Sheet>
  );
}

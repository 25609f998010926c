import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface EventSurveyModalProps {
  state: ReturnType<typeof useSheet>;
  eventId: string;
  eventRate?: number;
}

/** Invites to the questions about an event that is over. */
export function EventSurveyModal({ state, eventId, eventRate }: EventSurveyModalProps) {
  return (
    <Sheet
      state={state}
      title={strings.eventSurveyModalMessage}
      hidesTitle
      action={
        <ButtonPair
          first={{ btnText: strings.notNow, onPress: () => state.close() }}
          second={{
            kind: 'main',
            btnText: strings.startRate,
            onPress: () => state.close(() => navigate('event-survey', { eventId, eventRate })),
          }}
        />
      }
    >
      <AppText accessibilityRole="header" look="body" textAlign="center">
        {strings.eventSurveyModalMessage}
      </AppText>
    </Sheet>
  );
}

import { useNavigation } from '@react-navigation/native';
import { report } from '@/foundation/analytics';
import { meetingEvents } from '@/foundation/analytics/events/meetings';
import { programEvents } from '@/foundation/analytics/events/programs';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { useRateEvent } from '@/server/events';
import { programSubscriptionKey, useRateProgram } from '@/server/programs';
import { queryClient } from '@/server/query';
import { type Opinion, RatingSheet } from '@/shared/stars/RatingSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';

/** What the patient has taken part in, by their subscription to it. */
export type Rated =
  | { eventId: string; eventSubscriptionId: string; hasAnsweredSurvey: boolean }
  | { programId: string; programSubscriptionId: string; consultantId?: string; familyMember?: string };

interface ProgramOrEventRateModalProps {
  /** The state from `useSheet`, opened with what is rated. */
  state: SheetState<Rated>;
  animatedValue?: ReportHolder;
  onComplete?: (rate: number) => void;
}

/** Asks how a program or an event was, once it is over. Five stars lead to the community. */
export function ProgramOrEventRateModal({ state, animatedValue, onComplete }: ProgramOrEventRateModalProps) {
  const event = useRateEvent();
  const program = useRateProgram();
  const navigation = useNavigation();
  const isEvent = Boolean(state.value && 'eventId' in state.value);

  const send = (rated: Rated, { rate, comment }: Opinion) => {
    if ('eventId' in rated) {
      const { eventId, eventSubscriptionId } = rated;
      return event.mutateAsync({ eventId, eventSubscriptionId, rate, comment });
    }
    const { programId, programSubscriptionId: subscriptionId } = rated;
    return program.mutateAsync({ programId, subscriptionId, rate, comment });
  };
  const invite = (consultantId?: string, familyMember?: string) => {
    if (navigation.isFocused()) navigate('share-with-community', { consultantId, familyMember });
  };
  const follow = (rated: Rated, { rate, comment }: Opinion) => {
    onComplete?.(rate);
    if ('programId' in rated) {
      report(programEvents.rated);
      void queryClient.invalidateQueries({ queryKey: programSubscriptionKey(rated.programSubscriptionId) });
      if (rate === 5) invite(rated.consultantId, rated.familyMember);
    } else if (rate === 5 && rated.hasAnsweredSurvey) {
      // Patients who haven't answered the questions about the event get those first.
      report(meetingEvents.rated, { rate, comment });
      invite();
    }
  };
  return (
    <RatingSheet
      state={state}
      subject={subjectOf(state.value)}
      title={isEvent ? strings.eventRate : strings.programRate}
      question={isEvent ? strings.eventRateQuestion : strings.programRateQuestion}
      onSend={send}
      onSent={follow}
      animatedValue={animatedValue}
    />
  );
}

const subjectOf = (rated: Rated | undefined) =>
  rated && 'eventId' in rated ? `event ${rated.eventId}` : `program ${rated?.programSubscriptionId}`;

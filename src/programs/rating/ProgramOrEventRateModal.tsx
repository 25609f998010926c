import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { meetingEvents } from '@/foundation/analytics/events/meetings';
import { programEvents } from '@/foundation/analytics/events/programs';
import { down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useRateEvent } from '@/server/events';
import { errorText } from '@/server/failures';
import { programSubscriptionKey, useRateProgram } from '@/server/programs';
import { queryClient } from '@/server/query';
import { StarsComponent } from '@/shared/stars/StarsComponent';
import { useContactRefusal } from '@/shared/use-contact-refusal';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { LabelledField } from '@/ui-kit/inputs/LabelledField';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What the patient has taken part in, by their subscription to it. */
export type Rated =
  | { eventId: string; eventSubscriptionId: string; hasAnsweredSurvey: boolean }
  | { programId: string; programSubscriptionId: string; consultantId?: string };

interface ProgramOrEventRateModalProps {
  /** Of `useSheet`, opened with what is rated. */
  state: SheetState<Rated>;
  animatedValue?: ReportHolder;
  onComplete?: (rate: number) => void;
}

/** Asks how a program or an event was, once it is over. */
export function ProgramOrEventRateModal({ state, animatedValue, onComplete }: ProgramOrEventRateModalProps) {
  const [rate, setRate] = useState(5);
  const [comment, setComment] = useState('');
  const { send, isSending, problem } = useSending(state, onComplete);
  const isEvent = Boolean(state.value && 'eventId' in state.value);
  const question = isEvent ? strings.eventRateQuestion : strings.programRateQuestion;
  const failure = problem.visible ? (
    <ErrorWindow {...problem} message={problem.value} onClose={() => problem.close()} />
  ) : null;
  return (
    <>
      <Sheet
        state={state}
        title={isEvent ? strings.eventRate : strings.programRate}
        animatedValue={animatedValue}
        action={
          <ActionButton
            btnText={strings.rate}
            enabled={Boolean(comment)}
            isLoading={isSending}
            onPress={() => send({ rate, comment })}
          />
        }
      >
        <View {...hiddenFromRecordings} style={styles.form}>
          <AppText look="text" strong textAlign="center">
            {question}
          </AppText>
          <StarsComponent label={question} index={rate} setIndex={setRate} />
          <VariantView variant="Gray03" style={styles.line} />
          <LabelledField
            {...hiddenFromRecordings}
            Field={TextInput}
            label={strings.writeYourExperience}
            required
            optionalText={strings.required}
            placeholder={strings.typeHere2}
            value={comment}
            onChangeText={(text) => {
              if (!text || text.trim()) setComment(text);
            }}
            editable={!isSending}
            multiline
            containerStyle={styles.field}
            inputStyle={styles.input}
          />
        </View>
        {/* A phone opens a second window only from within the first. */}
        {failure}
      </Sheet>
      {state.visible ? null : failure}
    </>
  );
}

type Opinion = { rate: number; comment: string };

function useSending(state: SheetState<Rated>, onComplete?: (rate: number) => void) {
  const event = useRateEvent();
  const program = useRateProgram();
  const problem = useSheet<string>();
  const navigation = useNavigation();
  // By now the patient may have gone on to something else.
  const invite = (consultantId?: string) => {
    if (navigation.isFocused()) navigate('share-with-community', { consultantId });
  };
  const refuses = useContactRefusal(problem.open);

  const send = (opinion: Opinion) => {
    const rated = state.value;
    if (!rated) return;
    if (refuses(opinion.comment)) return;
    const { rate } = opinion;
    const finish = (goOn: () => void) => ({
      onSuccess: () => {
        state.onClose();
        onComplete?.(rate);
        if (rate === 5) goOn();
      },
      onError: (failure: unknown) => problem.open(errorText(failure)),
    });
    if ('eventId' in rated) {
      const { eventId, eventSubscriptionId, hasAnsweredSurvey } = rated;
      event.mutate(
        { eventId, eventSubscriptionId, ...opinion },
        finish(() => {
          // The questions about the event come first.
          if (!hasAnsweredSurvey) return;
          report(meetingEvents.rated, opinion);
          invite();
        }),
      );
    } else {
      const { programId, programSubscriptionId, consultantId } = rated;
      const { onError, onSuccess } = finish(() => invite(consultantId));
      program.mutate(
        { programId, subscriptionId: programSubscriptionId, ...opinion },
        {
          onError,
          onSuccess: () => {
            report(programEvents.rated);
            void queryClient.invalidateQueries({ queryKey: programSubscriptionKey(programSubscriptionId) });
            onSuccess();
          },
        },
      );
    }
  };
  return { send, isSending: event.isLoading || program.isLoading, problem };
}

const styles = StyleSheet.create({
  form: { gap: down.edge },
  line: { height: 1 },
  field: { marginBottom: 0 },
  input: { minHeight: height(96), textAlignVertical: 'top' },
});

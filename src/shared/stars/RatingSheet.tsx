import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { notePatient } from '@/foundation/here';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useDraft } from '@/shared/drafts';
import { failureTeller } from '@/shared/tell-failure';
import { useContactRefusal } from '@/shared/use-contact-refusal';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { StarsComponent } from './StarsComponent';

export type Opinion = {
  /** Stars, from 1 to 5. */
  rate: number;
  comment: string;
  /** Stars for the second question. */
  secondRate: number;
};

const unrated: Opinion = { rate: 5, comment: '', secondRate: 5 };

interface RatingSheetProps<Rated> {
  /** The state from `useSheet`, opened with what is rated. */
  state: SheetState<Rated>;
  /** Names what is rated, such as "session 17": its stars and text stay until they are sent. */
  subject: string;
  title: string;
  question: string;
  /** Asked below the text, with stars of its own. */
  secondQuestion?: string;
  /** Sends the rating. The sheet closes when it has worked, and otherwise says so. */
  onSend: (rated: Rated, opinion: Opinion) => Promise<unknown>;
  /** Called when the rating has arrived. The patient may have gone on to something else by then. */
  onSent: (rated: Rated, opinion: Opinion) => void;
  animatedValue?: ReportHolder;
}

/** Asks for stars and a text about something. The text must not have a phone number or an e-mail address. */
export function RatingSheet<Rated>(props: RatingSheetProps<Rated>) {
  const { state, subject, title, question, secondQuestion, animatedValue } = props;
  const [opinion, setOpinion] = useDraft(`rating of ${subject}`, unrated);
  const { send, isSending, problem } = useSending(props);
  const change = (changes: Partial<Opinion>) => {
    // While the rating is being sent, the patient sees what was sent.
    if (!isSending) setOpinion(changes);
  };
  const failure = <ErrorWindow state={problem} />;

  return (
    <>
      <Sheet
        state={state}
        title={title}
        animatedValue={animatedValue}
        action={
          <ActionButton
            btnText={strings.rate}
            enabled={Boolean(opinion.comment)}
            isLoading={isSending}
            onPress={() => send(opinion)}
          />
        }
      >
        <View {...hiddenFromRecordings} style={styles.form}>
          <AppText look="text" strong textAlign={secondQuestion ? undefined : 'center'}>
            {question}
          </AppText>
          <StarsComponent label={question} index={opinion.rate} setIndex={(rate) => change({ rate })} />
          <VariantView variant="Gray03" style={styles.line} />
          <WritingField
            label={strings.writeYourExperience}
            required
            optionalText={strings.required}
            placeholder={strings.typeHere2}
            value={opinion.comment}
            onChangeText={(comment) => {
              if (!comment || comment.trim()) change({ comment });
            }}
            containerStyle={styles.field}
            inputStyle={styles.input}
          />
          {secondQuestion ? (
            <>
              <VariantView variant="Gray03" style={styles.line} />
              <AppText look="text" strong>
                {secondQuestion}
              </AppText>
              <StarsComponent
                label={secondQuestion}
                index={opinion.secondRate}
                setIndex={(secondRate) => change({ secondRate })}
              />
            </>
          ) : null}
        </View>
        {/* Stands within the sheet, since a phone opens a second window only from within the first. */}
        {failure}
      </Sheet>
      {(state.visible ?? state.show) ? null : failure}
    </>
  );
}

function useSending<Rated>({ state, subject, onSend, onSent }: RatingSheetProps<Rated>) {
  const [isSending, setIsSending] = useState(false);
  // A second press may come before the button is drawn again.
  const isUnderWay = useRef(false);
  const problem = useSheet<string>();
  const refuses = useContactRefusal(problem.open);
  const shown = useRef(subject);
  useEffect(() => {
    shown.current = subject;
  }, [subject]);

  const send = async (opinion: Opinion) => {
    const rated = state.value;
    if (!rated || isUnderWay.current || refuses(opinion.comment)) return;
    const isSamePatient = notePatient();
    const tellFailure = failureTeller(strings.ratingNotSent, problem.open);
    isUnderWay.current = true;
    setIsSending(true);
    try {
      await onSend(rated, opinion);
    } catch (error) {
      tellFailure(error);
      return;
    } finally {
      isUnderWay.current = false;
      setIsSending(false);
    }
    if (!isSamePatient()) return;
    // The sheet may be open for something else by now.
    if (shown.current === subject) state.onClose();
    onSent(rated, opinion);
  };
  return { send, isSending, problem };
}

const styles = StyleSheet.create({
  form: { gap: down.edge },
  line: { height: 1 },
  field: { marginBottom: 0 },
  input: { minHeight: height(96), textAlignVertical: 'top' },
});

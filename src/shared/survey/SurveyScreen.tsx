import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useTimer } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useDraft } from '@/shared/drafts';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { VariantView } from '@/ui-kit/view/VariantView';

interface Question<Name, Answer> {
  name: Name;
  /** Null until the question is answered. */
  value: Answer | null;
  onChange: (answer: Answer) => void;
  /** Shown with the question. */
  error?: string;
  /** Called by the field of a written answer. */
  onFocus: () => void;
}

interface SurveyScreenProps<Name extends string, Answer> {
  /** What the answers are about. They are kept under this name until the patient comes back. */
  subject: string;
  /** In the order in which they are asked. */
  questions: readonly Name[];
  unanswered: Partial<Record<Name, Answer>>;
  renderQuestion: (question: Question<Name, Answer>) => ReactNode;
  sendLabel: string;
  /** The answers are being sent, or were sent. */
  isSent: boolean;
  /** Called with an answer to every question. */
  onSend: (answers: Partial<Record<Name, Answer>>) => void;
  onLeave: () => void;
  /** The button leads to the first question that has no answer yet. */
  findsMissing?: boolean;
  /** Windows that open over the survey. */
  children?: ReactNode;
}

/** Milliseconds until the keyboard is there. */
const KEYBOARD = 300;

/** How something was, question by question. */
export function SurveyScreen<Name extends string, Answer>(props: SurveyScreenProps<Name, Answer>) {
  const { subject, questions, unanswered, renderQuestion, isSent, findsMissing, children } = props;
  const sessionCard = useOngoingAppointmentHeight();
  const [answers, setAnswers] = useDraft(subject, unanswered);
  const [isChecked, setIsChecked] = useState(false);
  const scroller = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<Name, number>>>({});
  const scrolling = useTimer();

  const isMissing = (name: Name) => (answers[name] ?? '') === '';
  const send = () => {
    setIsChecked(true);
    const missing = questions.find(isMissing);
    if (!missing) return props.onSend(answers);
    if (findsMissing) scroller.current?.scrollTo({ y: places.current[missing] });
  };
  const showWriting = (name: Name) =>
    scrolling.start(() => scroller.current?.scrollTo({ y: places.current[name], animated: true }), KEYBOARD);

  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={strings.serviceRate} action={props.onLeave} />
      <AboveKeyboard>
        <ScrollView
          ref={scroller}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.questions, { paddingBottom: down.edge + sessionCard }]}
        >
          {questions.map((name) => (
            <View
              {...hiddenFromRecordings}
              key={name}
              onLayout={({ nativeEvent }) => {
                places.current[name] = nativeEvent.layout.y - down.edge;
              }}
            >
              <Asked<Name, Answer>
                renderQuestion={renderQuestion}
                name={name}
                value={answers[name] ?? null}
                onChange={(answer) => {
                  // While the answers are being sent, the patient sees what was sent.
                  if (!isSent) setAnswers({ [name]: answer } as Partial<Record<Name, Answer>>);
                }}
                error={isChecked && isMissing(name) ? strings.required : undefined}
                onFocus={() => showWriting(name)}
              />
            </View>
          ))}
        </ScrollView>
      </AboveKeyboard>
      <VariantView borderVariant="Gray03" style={styles.foot}>
        <ActionButton btnText={props.sendLabel} isLoading={isSent} onPress={send} btnStyle={styles.send} />
      </VariantView>
      {children}
    </AppScreenContainer>
  );
}

type AskedProps<Name extends string, Answer> = Question<Name, Answer> &
  Pick<SurveyScreenProps<Name, Answer>, 'renderQuestion'>;

const Asked = <Name extends string, Answer>({ renderQuestion, ...question }: AskedProps<Name, Answer>) =>
  renderQuestion(question);

const styles = StyleSheet.create({
  questions: { ...phoneWidth, padding: across.edge, gap: down.apart },
  foot: { borderTopWidth: 1, alignItems: 'center', paddingVertical: down.near },
  send: { ...phoneWidth, width: '90%' },
});

import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useTimer } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { across, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { myEventKey } from '@/server/appointments';
import { type EventSurveyAnswers, useAddEventSurvey } from '@/server/events';
import { queryClient } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type Answer, ItemSelectorV4 } from './ItemSelectorV4';

type Name = Exclude<keyof EventSurveyAnswers, 'event'>;
type Answers = Record<Name, Answer>;

/** In the order in which they are asked. The answers are sent under the same names. */
const questions = [
  ['specialistPerformanceValues', 'threeChoices'],
  ['sessionBenefit', 'threeChoices'],
  ['sufficientDuration', 'yesOrNo'],
  ['enoughTimeToTalk', 'yesOrNo'],
  ['preferToJoinSupportGroups', 'yesOrNo'],
  ['wouldRecommendFriend', 'yesOrNo'],
  ['futureSessionsTopics', 'text'],
  ['howYouKnowUS', 'social-choices'],
  ['suggestions', 'text'],
] as const satisfies [Name, string][];

const unanswered = Object.fromEntries(questions.map(([name]) => [name, null])) as Answers;

const isAnswered = (answer: Answer) => answer !== null && answer !== '';

const textsOf = (name: Name) => {
  if (name === 'suggestions') {
    return { title: strings.eventSurveySuggestions, placeholder: strings.eventSurveySuggestionsPlaceholder };
  }
  return { title: strings[name], placeholder: strings.futureSessionsTopicsPlaceholder };
};

/** Milliseconds until the keyboard is there. */
const KEYBOARD = 300;

/** How an event was, question by question. It follows the stars. */
export default function EventSurvey() {
  const { eventId = '', eventRate } = useRouteParams<'event-survey'>();
  return <Survey key={eventId} eventId={eventId} eventRate={eventRate} />;
}

function Survey({ eventId, eventRate }: { eventId: string; eventRate: number | undefined }) {
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const kept = `survey of event ${eventId}`;
  const [answers, setAnswers] = useState(() => ({ ...unanswered, ...leftUnsaved<Answers>(kept) }));
  useUnsaved(kept, answers);
  const [isChecked, setIsChecked] = useState(false);
  const scroller = useRef<ScrollView>(null);
  const places = useRef<Partial<Record<Name, number>>>({});
  const scrolling = useTimer();
  const survey = useAddEventSurvey();
  const leave = useWayOut(eventRate);
  const replaceThis = useReplaceThis();
  const isSent = survey.isLoading || survey.isSuccess;

  const send = async () => {
    setIsChecked(true);
    if (isSent || !Object.values(answers).every(isAnswered)) return;
    await locked('event survey', () =>
      survey.mutateAsync({ event: eventId, ...answers } as EventSurveyAnswers, {
        onSuccess: () => {
          void queryClient.invalidateQueries({ queryKey: myEventKey(eventId) });
          replaceThis('done-successfully', {
            message: strings.thanksForFeedback,
            messageDesc: strings.feedbackMessage,
            performAction: true,
            fromEventSurvey: true,
          });
        },
      }),
    ).catch(() => {});
  };
  const showWriting = (name: Name) =>
    scrolling.start(() => scroller.current?.scrollTo({ y: places.current[name], animated: true }), KEYBOARD);

  return (
    <AppScreenContainer bottomInsets={bottom}>
      <AppHeader title={strings.serviceRate} hideBorder action={leave} />
      <AboveKeyboard>
        <ScrollView
          ref={scroller}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[styles.questions, { paddingBottom: down.edge + sessionCard }]}
        >
          {questions.map(([name, type]) => (
            <View
              {...hiddenFromRecordings}
              key={name}
              onLayout={({ nativeEvent }) => {
                places.current[name] = nativeEvent.layout.y - down.edge;
              }}
            >
              <ItemSelectorV4
                {...textsOf(name)}
                type={type}
                value={answers[name]}
                onChange={(answer) => {
                  // The patient goes on seeing what is being sent.
                  if (!isSent) setAnswers((before) => ({ ...before, [name]: answer }));
                }}
                error={isChecked && !isAnswered(answers[name]) ? strings.required : undefined}
                onFocus={() => showWriting(name)}
              />
            </View>
          ))}
        </ScrollView>
      </AboveKeyboard>
      <VariantView borderVariant="Gray03" style={styles.foot}>
        <ActionButton
          btnText={strings.confirm}
          isLoading={isSent}
          onPress={() => void send()}
          btnStyle={styles.send}
        />
      </VariantView>
      <ErrorWindow
        state={{ show: survey.isError, onClose: survey.reset }}
        message={strings.someThingWentWrong}
      />
    </AppScreenContainer>
  );
}

/** Who was happy with the event is asked to tell others of it. The back key of a phone just goes back. */
function useWayOut(eventRate: number | undefined) {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  return () => (eventRate === 5 ? replaceThis('share-with-community', undefined) : navigation.goBack());
}

const styles = StyleSheet.create({
  questions: { ...phoneWidth, padding: across.edge, gap: down.apart },
  foot: { borderTopWidth: 1, alignItems: 'center', paddingVertical: down.near },
  send: { ...phoneWidth, width: '90%' },
});

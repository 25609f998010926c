/*
 * Asks a patient nine questions about an event and sends the answers to the server. `types` is the
 * single source for the questions: its keys give their names and order, and its values the kind of
 * input. `SurveyScreen` collects the answers and hands them to `send`, which adds the event and
 * moves on to the thanks. A failure opens the error window over the survey. Leaving without
 * sending goes through `useWayOut`, which depends on the stars given before.
 */
import { locked } from '@/foundation/locked';
import { useReplaceThis, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { myEventKey } from '@/server/appointments';
import { type EventSurveyAnswers, useAddEventSurvey } from '@/server/events';
import { writeErrorText } from '@/server/failures';
import { queryClient } from '@/server/query';
import { SurveyScreen } from '@/shared/survey/SurveyScreen';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { type Answer, ItemSelectorV4, type ItemSelectorV4Props } from './ItemSelectorV4';

/**
 * `event` is left out because it comes from the route and is not asked. The record below must name
 * each other key, so a new answer in the type demands a question here.
 */
type Name = Exclude<keyof EventSurveyAnswers, 'event'>;

/** In the order in which they are asked. The answers are sent under the same names. */
const types: Record<Name, ItemSelectorV4Props['type']> = {
  specialistPerformanceValues: 'threeChoices',
  sessionBenefit: 'threeChoices',
  sufficientDuration: 'yesOrNo',
  enoughTimeToTalk: 'yesOrNo',
  preferToJoinSupportGroups: 'yesOrNo',
  wouldRecommendFriend: 'yesOrNo',
  futureSessionsTopics: 'text',
  howYouKnowUS: 'social-choices',
  suggestions: 'text',
};
/**
 * Names like these keep the order in which they are written, so moving a line in `types` moves its
 * question.
 */
const questions = Object.keys(types) as Name[];

const unanswered: Partial<Record<Name, NonNullable<Answer>>> = {};

/**
 * The placeholder goes along with each question, but `ItemSelectorV4` uses it for those of type
 * `text` only.
 */
const textsOf = (name: Name) => {
  // The one question whose wording is not stored under its own name.
  if (name === 'suggestions') {
    return { title: strings.eventSurveySuggestions, placeholder: strings.eventSurveySuggestionsPlaceholder };
  }
  return { title: strings[name], placeholder: strings.futureSessionsTopicsPlaceholder };
};

/** How an event was. It follows the stars. */
export default function EventSurvey() {
  const { eventId = '', eventRate } = useRouteParams<'event-survey'>();
  // The key makes React start afresh for another event, so neither answers nor a failure carry
  // over from the one before.
  return <Survey key={eventId} eventId={eventId} eventRate={eventRate} />;
}

function Survey({ eventId, eventRate }: { eventId: string; eventRate: number | undefined }) {
  const survey = useAddEventSurvey();
  const leave = useWayOut(eventRate);
  const replaceThis = useReplaceThis();

  // The empty `catch` keeps a failed request from ending as an unhandled rejection. The patient
  // still learns of it, because `survey.isError` opens the error window.
  const send = (answers: typeof unanswered) =>
    locked('event survey', () =>
      survey.mutateAsync({ event: eventId, ...answers } as EventSurveyAnswers, {
        onSuccess: () => {
          // Marks the stored event as out of date. Nothing waits for it, so the thanks appear
          // without delay.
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

  // `isSent` stays true after success, while the next screen takes over. After a failure it is
  // false again, so the patient can send once more, and closing the window resets the error.
  return (
    <SurveyScreen
      subject={`survey of event ${eventId}`}
      questions={questions}
      unanswered={unanswered}
      renderQuestion={({ name, ...question }) => (
        <ItemSelectorV4 {...question} {...textsOf(name)} type={types[name]} />
      )}
      sendLabel={strings.confirm}
      isSent={survey.isLoading || survey.isSuccess}
      onSend={(answers) => void send(answers)}
      onLeave={leave}
    >
      <ErrorWindow
        state={{ show: survey.isError, onClose: survey.reset }}
        message={writeErrorText(survey.error)}
      />
    </SurveyScreen>
  );
}

/**
 * A patient who was happy with the event is asked to tell others of it. The back key of a phone just goes
 * back.
 */
function useWayOut(eventRate: number | undefined) {
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  // Just 5 leads to the sharing screen, which replaces the survey. With 4 stars, or with no rating
  // in the route, the arrow goes back.
  return () => (eventRate === 5 ? replaceThis('share-with-community', undefined) : navigation.goBack());
}

import { report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useAfter } from '@/foundation/here';
import { useReplaceThis, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useSendQualitySurvey } from '@/server/appointments';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { SurveyScreen } from '@/shared/survey/SurveyScreen';
import { failureTeller } from '@/shared/tell-failure';
import { ItemSelectorV3 } from '@/ui-kit/inputs/ItemSelectorV3';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useWayOut } from '../rating/after-session';

/** In the order in which they are asked. The answers are sent under the same names. */
const questions = [
  'professionalEmphasized',
  'professionalListening',
  'professionalUnderstanding',
  'safety',
  'professionalProvidedSocialMedia',
  'professionalRespectedThoughts',
  'professionalOnTime',
  'fullSessionTime',
  'sessionEnvironment',
  'sessionTimeUsage',
  'sessionSatisfaction',
] as const;

type Name = (typeof questions)[number];

const yesOrNo: Name[] = ['professionalProvidedSocialMedia', 'professionalOnTime', 'fullSessionTime'];

const unanswered: Partial<Record<Name, number | boolean>> = {};

/** Milliseconds between the answer and the thanks. */
const PAUSE = 500;

/** How the session was. It follows the rating of the consultant. */
export default function AppointmentSurvey() {
  const { appointmentId } = useRouteParams<'appointment-survey'>();
  return <Survey key={appointmentId} appointmentId={appointmentId} />;
}

function Survey({ appointmentId }: { appointmentId: string }) {
  const { appointment } = useOwnAppointment(appointmentId);
  const { leave } = useWayOut(appointment);
  const survey = useSendQualitySurvey();
  const problem = useSheet<string>();
  const replaceThis = useReplaceThis();
  // Thanks take the place of the survey, unless the patient has left it by then.
  useAfter(survey.isSuccess ? PAUSE : undefined, () =>
    replaceThis('done-successfully', {
      message: strings.Rating_successfully,
      messageDesc: strings.Rating_successfully_desc,
      performAction: true,
      appointmentId,
    }),
  );

  return (
    <SurveyScreen
      findsMissing
      subject={`survey of ${appointmentId}`}
      questions={questions}
      unanswered={unanswered}
      renderQuestion={({ name, ...question }) => (
        <ItemSelectorV3
          {...question}
          title={strings[name]}
          type={yesOrNo.includes(name) ? 'yesOrNo' : 'MCQ'}
        />
      )}
      sendLabel={strings.send}
      isSent={survey.isLoading || survey.isSuccess}
      onSend={(answers) =>
        survey.mutate(
          { ...answers, appointment: appointmentId },
          {
            onSuccess: () => report(appointmentEvents.surveyFilled),
            onError: failureTeller(strings.ratingNotSent, problem.open, () => strings.surveyFail),
          },
        )
      }
      onLeave={leave}
    >
      <ErrorWindow state={problem} />
    </SurveyScreen>
  );
}

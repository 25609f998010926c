import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useReplaceThis, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useSendQualitySurvey } from '@/server/appointments';
import { useDraft } from '@/shared/drafts';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { failureTeller } from '@/shared/tell-failure';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { ItemSelectorV3 } from '@/ui-kit/inputs/ItemSelectorV3';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useWayOut } from '../rating/after-session';

/** In the order in which they are asked. The answers are sent under the same names. */
const questions = [
  ['professionalEmphasized', 'MCQ'],
  ['professionalListening', 'MCQ'],
  ['professionalUnderstanding', 'MCQ'],
  ['safety', 'MCQ'],
  ['professionalProvidedSocialMedia', 'yesOrNo'],
  ['professionalRespectedThoughts', 'MCQ'],
  ['professionalOnTime', 'yesOrNo'],
  ['fullSessionTime', 'yesOrNo'],
  ['sessionEnvironment', 'MCQ'],
  ['sessionTimeUsage', 'MCQ'],
  ['sessionSatisfaction', 'MCQ'],
] as const;

const unanswered: Partial<Record<(typeof questions)[number][0], number | boolean>> = {};

/** Milliseconds between the answer and the thanks. */
const PAUSE = 500;

/** How the session was, question by question. It follows the rating of the consultant. */
export default function AppointmentSurvey() {
  const { appointmentId } = useRouteParams<'appointment-survey'>();
  return <Survey key={appointmentId} appointmentId={appointmentId} />;
}

function Survey({ appointmentId }: { appointmentId: string }) {
  const { appointment } = useOwnAppointment(appointmentId);
  const { leave } = useWayOut(appointment);
  const { bottom } = useCustomInsets();
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  const [answers, setAnswers] = useDraft(`survey of ${appointmentId}`, unanswered);
  const [isChecked, setIsChecked] = useState(false);
  const scroller = useRef<ScrollView>(null);
  const places = useRef<Record<string, number>>({});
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
  const isSent = survey.isLoading || survey.isSuccess;

  const send = () => {
    setIsChecked(true);
    const missing = questions.find(([name]) => answers[name] === undefined);
    if (missing) return scroller.current?.scrollTo({ y: places.current[missing[0]] });
    survey.mutate(
      { ...answers, appointment: appointmentId },
      {
        onSuccess: () => report(appointmentEvents.surveyFilled),
        onError: failureTeller(strings.ratingNotSent, problem.open, () => strings.surveyFail),
      },
    );
  };

  return (
    <AppScreenContainer bottomInsets={bottom}>
      <AppHeader title={strings.serviceRate} action={leave} />
      <ScrollView
        ref={scroller}
        contentContainerStyle={[styles.questions, { paddingBottom: down.edge + ongoingAppointmentHeight }]}
      >
        {questions.map(([name, type]) => (
          <View
            {...hiddenFromRecordings}
            key={name}
            onLayout={({ nativeEvent }) => {
              places.current[name] = nativeEvent.layout.y - down.edge;
            }}
          >
            <ItemSelectorV3
              title={strings[name]}
              type={type}
              value={answers[name] ?? null}
              onChange={(answer) => {
                // The patient goes on seeing what is being sent.
                if (!isSent) setAnswers({ [name]: answer });
              }}
              error={isChecked && answers[name] === undefined ? strings.required : undefined}
            />
          </View>
        ))}
      </ScrollView>
      <View style={styles.foot}>
        <ActionButton btnText={strings.send} isLoading={isSent} onPress={send} btnStyle={styles.send} />
      </View>
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  questions: { ...phoneWidth, padding: across.edge, gap: down.apart },
  foot: { ...phoneWidth, alignItems: 'center', paddingVertical: down.near },
  send: { width: '90%' },
});

import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useLang } from '@/foundation/language';
import { locked, useLocked } from '@/foundation/locked';
import { across, down, TOUCH } from '@/foundation/look';
import { useHoldBack, useReplaceThis, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useAddNormalTicket } from '@/server/support';
import { useDraft } from '@/shared/drafts';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { failureTeller } from '@/shared/tell-failure';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { CheckBox } from '@/ui-kit/inputs/CheckBox';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { WritingField } from '@/ui-kit/inputs/WritingField';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type RefundReason, refundReasons, refundReasonsObject } from './refund-reasons';

type Answers = {
  reasons: RefundReason[];
  other: string;
  suggestion: string;
  tryAnotherConsultant: boolean;
  willUseHalvioAgain: boolean;
};

const none: Answers = {
  reasons: [],
  other: '',
  suggestion: '',
  tryAnotherConsultant: true,
  willUseHalvioAgain: true,
};

const SENDING = 'refund request';

/** Asks for the money of one session back. */
export default function RefundSurvey() {
  const { appointmentId: given } = useRouteParams<'refund-survey-screen'>();
  const { appointmentId } = useOwnAppointment(given);
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={strings.refundSurvey} />
      <RefundSurveyForm key={appointmentId} appointmentId={appointmentId} />
    </AppScreenContainer>
  );
}

function useRefundRequest(appointmentId: string | undefined) {
  // By the time the reply comes, a call or a push may have opened another screen above this one.
  const replaceThis = useReplaceThis();
  const problem = useSheet<string>();
  const isSending = useLocked(SENDING);
  const { mutateAsync } = useAddNormalTicket();
  // If the patient left now, they wouldn't see the reply, and would ask again.
  useHoldBack(isSending);

  async function send({ reasons, other, ...answers }: Answers) {
    if (!appointmentId) return problem.open(strings.someThingWentWrong);
    if (!reasons.length) return problem.open(strings.refundReasonMissing);
    if (reasons.includes('OTHER') && !other.trim()) return problem.open(strings.refundWordsMissing);
    const fail = failureTeller(strings.refundSurvey, problem.open);
    try {
      await mutateAsync({
        reason: '',
        type: 'REFUND_REQUEST',
        appointmentId,
        viaTivra: false,
        ...answers,
        refundRequestReason: reasons,
        ...(other && { customRefundRequestReason: other }),
      });
    } catch (error) {
      return fail(error);
    }
    replaceThis('booking-success-screen', {
      isRefundRequest: true,
      title: strings.refundRequestSubmitted,
      subtitle: strings.refundSurveySubtitle,
    });
    return true;
  }
  return { send: (answers: Answers) => locked(SENDING, () => send(answers)), isSending, problem };
}

function RefundSurveyForm({ appointmentId }: { appointmentId: string | undefined }) {
  const language = useLang();
  const [answers, change] = useDraft<Answers>(`refund ${appointmentId}`, none);
  const { send, isSending, problem } = useRefundRequest(appointmentId);
  const sessionCard = useOngoingAppointmentHeight();

  const toggle = (reason: RefundReason) => {
    const isChosen = answers.reasons.includes(reason);
    change({
      reasons: isChosen ? answers.reasons.filter((one) => one !== reason) : [...answers.reasons, reason],
      ...(reason === 'OTHER' && { other: '' }),
    });
  };
  const submit = async () => {
    if (await send(answers)) change(none);
  };

  return (
    <View {...hiddenFromRecordings} style={styles.whole}>
      <AppKeyboardAvoiding
        scrollViewProps={{
          contentContainerStyle: [styles.form, { paddingBottom: down.edge + sessionCard }],
          showsVerticalScrollIndicator: false,
        }}
        childAfterScrolling={
          <View style={styles.foot}>
            <ActionButton btnText={strings.confirm} isLoading={isSending} onPress={() => void submit()} />
          </View>
        }
      >
        <View>
          <Question>{strings.refundSurveyQuestion1}</Question>
          {refundReasons.map((reason) => {
            const isChosen = answers.reasons.includes(reason);
            return (
              <Touchable
                key={reason}
                role="checkbox"
                aria-checked={isChosen}
                aria-label={refundReasonsObject[reason][language]}
                onPress={() => toggle(reason)}
              >
                <Row alignItems="center" style={styles.reason}>
                  <CheckBox isChecked={isChosen} size={20} />
                  <AppText look="text" strong={isChosen} style={styles.grows}>
                    {refundReasonsObject[reason][language]}
                  </AppText>
                </Row>
              </Touchable>
            );
          })}
        </View>
        {answers.reasons.includes('OTHER') ? (
          <WritingField
            required
            optionalText={strings.required}
            label={strings.refundSurveyQuestion2}
            placeholder={strings.enterReasonForRequestingRefundSession}
            value={answers.other}
            onChangeText={(other) => change({ other })}
          />
        ) : null}
        <YesOrNo
          title={strings.refundSurveyQuestion3}
          labels={[strings.yesForRecommendation, strings.noThanks]}
          value={answers.tryAnotherConsultant}
          onChange={(tryAnotherConsultant) => change({ tryAnotherConsultant })}
        />
        <WritingField
          label={strings.refundSurveyQuestion4}
          placeholder={strings.suggestToMakeSessionUseful}
          value={answers.suggestion}
          onChangeText={(suggestion) => {
            // A suggestion of blanks is no suggestion.
            if (!suggestion || suggestion.trim()) change({ suggestion });
          }}
        />
        <YesOrNo
          title={strings.refundSurveyQuestion5}
          labels={[strings.yes, strings.no]}
          value={answers.willUseHalvioAgain}
          onChange={(willUseHalvioAgain) => change({ willUseHalvioAgain })}
        />
      </AppKeyboardAvoiding>
      <ErrorWindow state={problem} />
    </View>
  );
}

const Question = ({ children }: { children: string }) => (
  <AppText accessibilityRole="header" look="body" strong style={styles.question}>
    {children}
  </AppText>
);

interface YesOrNoProps {
  title: string;
  labels: readonly [yes: string, no: string];
  value: boolean;
  onChange: (value: boolean) => void;
}

function YesOrNo({ title, labels, value, onChange }: YesOrNoProps) {
  return (
    <View accessibilityRole="radiogroup" aria-label={title}>
      <Question>{title}</Question>
      {labels.map((label, at) => (
        <RadioRow
          key={label}
          label={label}
          isChosen={value === (at === 0)}
          onPress={() => onChange(at === 0)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  form: { ...phoneWidth, gap: down.apart, padding: across.edge },
  foot: { ...phoneWidth, padding: across.edge },
  question: { marginBottom: down.close },
  reason: { minHeight: TOUCH, gap: across.near },
  grows: { flex: 1 },
});

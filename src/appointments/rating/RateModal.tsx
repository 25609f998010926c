import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { showInAppReview } from '@/foundation/constants';
import { down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height } from '@/foundation/sizing';
import { type AppointmentRecord, useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useUserId } from '@/server/account';
import { useRateConsultant } from '@/server/appointments';
import { useDraft } from '@/shared/drafts';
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
import { failureTeller } from '../tell-failure';
import { leadsToCommunity } from './after-session';

interface RateModalProps {
  /** Of `useSheet`, opened with the session to rate. */
  state: SheetState<AppointmentRecord>;
  /** There the survey comes before the invitation to the community. */
  isInChat?: boolean;
  animatedValue?: ReportHolder;
}

const unrated = { rate: 5, qualityContact: 5, details: '' };

/** Asks how the session and the consultant were. What was written stays for its session, also when the sheet closes. */
export function RateModal({ state, isInChat = false, animatedValue }: RateModalProps) {
  const [draft, setDraft] = useDraft(`rating of ${state.value?._id}`, unrated);
  const { send, isSending, problem } = useSending(state, isInChat);
  const change = (changes: Partial<typeof unrated>) => {
    // What is on its way is what the patient goes on seeing.
    if (!isSending) setDraft(changes);
  };
  const failure = problem.visible ? (
    <ErrorWindow {...problem} message={problem.value} onClose={() => problem.close()} />
  ) : null;

  return (
    <>
      <Sheet
        state={state}
        title={strings.rateTheSession}
        animatedValue={animatedValue}
        action={
          <ActionButton
            btnText={strings.rate}
            enabled={Boolean(draft.details)}
            isLoading={isSending}
            onPress={() => send(draft)}
          />
        }
      >
        <View {...hiddenFromRecordings} style={styles.form}>
          <Scale question={strings.rateQuestion} stars={draft.rate} setStars={(rate) => change({ rate })} />
          <VariantView variant="Gray03" style={styles.line} />
          <LabelledField
            {...hiddenFromRecordings}
            Field={TextInput}
            label={strings.writeYourExperience}
            required
            optionalText={strings.required}
            placeholder={strings.typeHere2}
            value={draft.details}
            onChangeText={(details) => {
              if (!details || details.trim()) change({ details });
            }}
            multiline
            containerStyle={styles.field}
            inputStyle={styles.input}
          />
          <VariantView variant="Gray03" style={styles.line} />
          <Scale
            question={strings.rateQuestionWithConsultant}
            stars={draft.qualityContact}
            setStars={(qualityContact) => change({ qualityContact })}
          />
        </View>
        {/* A phone opens a second window only from within the first. */}
        {failure}
      </Sheet>
      {state.visible ? null : failure}
    </>
  );
}

interface ScaleProps {
  question: string;
  stars: number;
  setStars: (stars: number) => void;
}

const Scale = ({ question, stars, setStars }: ScaleProps) => (
  <>
    <AppText look="text" strong>
      {question}
    </AppText>
    <StarsComponent label={question} index={stars} setIndex={setStars} />
  </>
);

function useSending(state: SheetState<AppointmentRecord>, isInChat: boolean) {
  const patient = useUserId();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const rating = useRateConsultant();
  const problem = useSheet<string>();
  const shown = useRef<string>(undefined);
  useEffect(() => {
    shown.current = state.value?._id;
  }, [state.value]);
  const refuses = useContactRefusal(problem.open);

  const invite = async ({ surveyRate, progSubscription, consultant }: AppointmentRecord, rate: number) => {
    if (isInChat && !surveyRate) return;
    const isInvited = await leadsToCommunity(rate, progSubscription);
    // By now the patient may have gone on to something else.
    if (isInvited && navigation.isFocused()) {
      navigate('share-with-community', { consultantId: consultant?._id });
    }
  };

  const send = (draft: typeof unrated) => {
    const appointment = state.value;
    const consultant = appointment?.consultant;
    if (!consultant || !patient) return;
    if (refuses(draft.details)) return;
    const { rate } = draft;
    const onSuccess = () => {
      if (rate === 5) dispatch({ type: 'set-halvio-plus-modal-5-star-rate', payload: true });
      if (rate > 1) showInAppReview();
      if (isInChat) {
        report(appointmentEvents.ratedInChat, { rate, consultantName: consultant.name ?? '' });
      }
      report(appointmentEvents.rated);
      void invite(appointment, rate);
      // By now the sheet may stand open for another session.
      if (shown.current === appointment._id) state.onClose();
    };
    rating.mutate(
      { ...draft, patient, consultant: consultant._id, appointment: appointment._id },
      { onSuccess, onError: failureTeller(strings.ratingNotSent, problem.open) },
    );
  };
  return { send, isSending: rating.isLoading, problem };
}

const styles = StyleSheet.create({
  form: { gap: down.edge },
  line: { height: 1 },
  field: { marginBottom: 0 },
  input: { minHeight: height(96), textAlignVertical: 'top' },
});

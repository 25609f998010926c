import { useNavigation } from '@react-navigation/native';
import { report } from '@/foundation/analytics';
import { appointmentEvents } from '@/foundation/analytics/events/appointments';
import { showInAppReview } from '@/foundation/constants';
import { useUserId } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord, useAppDispatch } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useRateConsultant } from '@/server/appointments';
import { type Opinion, RatingSheet } from '@/shared/stars/RatingSheet';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { leadsToCommunity } from './after-session';

interface RateModalProps {
  /** Of `useSheet`, opened with the session to rate. */
  state: SheetState<AppointmentRecord>;
  /** In a chat the survey comes before the invitation to the community. */
  isInChat?: boolean;
  animatedValue?: ReportHolder;
}

/** Asks how the session and the consultant were. */
export function RateModal({ state, isInChat = false, animatedValue }: RateModalProps) {
  const patient = useUserId() ?? '';
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const rating = useRateConsultant();

  const send = (
    { _id: appointment, consultant }: AppointmentRecord,
    { rate, comment: details, secondRate: qualityContact }: Opinion,
  ) =>
    rating.mutateAsync({
      rate,
      details,
      qualityContact,
      patient,
      consultant: consultant?._id ?? '',
      appointment,
    });

  const goOn = async (appointment: AppointmentRecord, { rate }: Opinion) => {
    const { surveyRate, progSubscription, consultant, familyMember } = appointment;
    if (rate === 5) dispatch({ type: 'set-halvio-plus-modal-5-star-rate', payload: true });
    if (rate > 1) showInAppReview();
    if (isInChat) report(appointmentEvents.ratedInChat, { rate, consultantName: consultant?.name ?? '' });
    report(appointmentEvents.rated);
    if (isInChat && !surveyRate) return;
    const isInvited = await leadsToCommunity(rate, progSubscription);
    // By now the patient may have gone on to something else.
    if (isInvited && navigation.isFocused()) {
      navigate('share-with-community', {
        consultantId: consultant?._id,
        familyMember: familyMember ?? '',
      });
    }
  };

  return (
    <RatingSheet
      state={state}
      subject={state.value?._id ?? ''}
      title={strings.rateTheSession}
      question={strings.rateQuestion}
      secondQuestion={strings.rateQuestionWithConsultant}
      onSend={send}
      onSent={(appointment, opinion) => void goOn(appointment, opinion)}
      animatedValue={animatedValue}
    />
  );
}

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useNoLoginUser } from '@/foundation/here';
import { across, corner, down, tall } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { type AppointmentRecord } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type FaqQuestion, useGetFAQquestions } from '@/server/support';
import { useCancelling } from '@/shared/sessions/open';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { FoldingCard } from '@/ui-kit/view/FoldingCard';
import { Touchable } from '@/ui-kit/view/Touchable';
import { TicketsModalBottomSheet } from '../tickets/TicketsModalBottomSheet';

interface FAQModalProps {
  state: SheetState & { close: (afterwards?: () => void) => void };
  appointmentId: string | undefined;
  /** The session that the patient comes from. Some answers offer to cancel it, or to ask for its money. */
  appointment: AppointmentRecord | null;
  animatedValue?: ReportHolder;
}

/** Questions that others have asked before, with their answers. */
export function FAQModal({ state, animatedValue, ...session }: FAQModalProps) {
  return (
    <Sheet isTall state={state} title={strings.FAQ} animatedValue={animatedValue}>
      <Questions {...session} leave={state.close} />
    </Sheet>
  );
}

interface QuestionsProps {
  appointmentId: string | undefined;
  appointment: AppointmentRecord | null;
  /** Closes the sheet before a screen opens. */
  leave: (afterwards: () => void) => void;
}

/** Made again for each opening of the sheet, so that the reasons for cancelling are read again too. */
function Questions({ appointmentId, appointment, leave }: QuestionsProps) {
  const questions = useGetFAQquestions();
  const cancel = useCancelling(appointment);
  const [openAt, setOpenAt] = useState(-1);
  const isGuest = useNoLoginUser();
  const requests = useSheet();
  if (!questions.data) {
    return questions.isError || questions.isPaused ? (
      <LoadProblem isOffline={questions.isPaused} onRetry={() => void questions.refetch()} />
    ) : (
      <AppLoading />
    );
  }
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {questions.data.map((question, index) => (
        <FoldingCard
          key={index}
          title={question.title}
          grounds={['white', 'Gray02']}
          lines={['Gray03', 'Gray02']}
          folding={{ isOpen: index === openAt, onToggle: () => setOpenAt(index === openAt ? -1 : index) }}
        >
          <View style={styles.answer}>
            <AppText look="text">{question.answer}</AppText>
            <Way {...{ question, appointment, cancel, leave }} />
          </View>
        </FoldingCard>
      ))}
      {isGuest ? null : (
        <ActionButton
          kind="secondary"
          btnText={strings.tickets}
          onPress={() => requests.open()}
          btnStyle={styles.requests}
        />
      )}
      <TicketsModalBottomSheet state={requests} {...{ appointmentId, appointment }} />
    </ScrollView>
  );
}

interface WayProps extends Omit<QuestionsProps, 'appointmentId'> {
  question: FaqQuestion;
  cancel: (() => void) | undefined;
}

/** The button below an answer, if it leads somewhere. */
function Way({ question, appointment, cancel, leave }: WayProps) {
  if (!appointment) return null;
  if (question.containsRefundRequest) {
    const askForRefund = () => navigate('refund-survey-screen', { appointmentId: appointment._id });
    return <Pill text={strings.refundRequest} onPress={() => leave(askForRefund)} />;
  }
  if (appointment.isVelmorAppointment || appointment.heldByConsultant) return null;
  if (!question.allowCancel || !cancel) return null;
  return <Pill isRed text={strings.cancelSession} onPress={() => leave(cancel)} />;
}

function Pill({ text, isRed = false, onPress }: { text: string; isRed?: boolean; onPress: () => void }) {
  const { BlueBase, RedBase } = useColors();
  return (
    <Touchable
      activeOpacity={0.7}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: isRed ? RedBase : BlueBase }]}
    >
      <AppText look="note" strong variant="WhiteBase">
        {text}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: across.edge, paddingBottom: down.far },
  requests: { marginTop: down.apart },
  answer: { gap: down.edge },
  pill: {
    alignSelf: 'flex-end',
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    borderRadius: corner.round,
  },
});

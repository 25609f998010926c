import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageInput } from '@/chat-messages';
import { useChatContext } from '@/chat/chat-context';
import { report } from '@/foundation/analytics';
import { chatEvents } from '@/foundation/analytics/events/chat';
import { useNow } from '@/foundation/clock';
import { isStaging } from '@/foundation/constants';
import { useLang } from '@/foundation/language';
import { across, down, TOUCH } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import {
  type CurrentAppointment,
  useAppSelector,
  type AppointmentRecord,
  useAppDispatch,
} from '@/foundation/store';
import { meridiem } from '@/foundation/store/format-appointment';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings, type LanguageCode } from '@/foundation/strings';
import { isKey, formatDate } from '@/foundation/text';
import { ChatMoodTrackerBanner } from '@/mood/chat/ChatMoodTrackerBanner';
import { onValue } from '@/platform/realtime';
import { asRecord } from '@/server/app-types';
import { sessionStart } from '@/server/appointments';
import { useFirebaseListener } from '@/server/realtime';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { useIsAhead } from '@/shared/use-is-ahead';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { leadsOn, chatOpensAt } from './chat-opening';
import { endedIcon } from './icons';

/** Where the patient writes or speaks, or what there is to do while the chat is closed. */
export function ChatInput({ openMood }: { openMood: () => void }) {
  const { chatLoading, appointment } = useChatContext();
  const isVerified = useAppSelector(({ auth }) => Boolean(auth.user?.user.nationalIdVerified));
  const isClosed = useChatClosed(appointment);

  if (chatLoading) return <View style={styles.loading} />;
  if (!isClosed) return <MessageInput />;
  const { consultant } = appointment;
  if (consultant && leadsOn(appointment, isVerified)) {
    return appointment.status === 'pending' ? (
      <Early appointment={appointment} openMood={openMood} />
    ) : (
      <ChatReBookAgain id={consultant._id} familyMember={appointment.familyMember ?? ''} />
    );
  }
  return (
    <Row variant="Gray03" alignItems="center" justifyContent="center" style={styles.ended}>
      <AppIcon icon={endedIcon} size={20} />
      <AppText look="note" variant="Black02" textAlign="center">
        {strings.appointmentEnded}
      </AppText>
    </Row>
  );
}

/** Whether the patient may not write now. The servers can open and close a chat; until they do, its session decides. */
function useChatClosed(appointment: CurrentAppointment) {
  const { id, type, status, isFollowUp, end_time, dateV3, start_time, startSlot } = appointment;
  const { isConsultantPermitChat, consultantSentMessage } = appointment;

  // A session that has just passed its margin doesn't close the chat under the patient's hands.
  const facts = { id, type, status, isFollowUp, end_time, dateV3, start_time, startSlot };
  const state = JSON.stringify({ ...facts, isConsultantPermitChat, consultantSentMessage });
  const [decided, setDecided] = useState({ state: '', opensAt: 0 });
  if (decided.state !== state) {
    setDecided({ state, opensAt: chatOpensAt(appointment) });
  }
  const isEarly = useIsAhead(decided.opensAt);

  const [isSwitchedOff, setIsSwitchedOff] = useState<boolean>();
  useFirebaseListener(() => {
    if (!isKey(id)) return undefined;
    return onValue(`chat-status/${id}`, (node) => {
      if (node) setIsSwitchedOff(asRecord(node).disable === true);
    });
  }, [id]);
  return isSwitchedOff ?? isEarly;
}

/** The way to another session with the same consultant. */
function ChatReBookAgain({ id, familyMember }: { id: string; familyMember: string }) {
  const { setShowConsultantErrorModal } = useChatContext();
  const dispatch = useAppDispatch();
  const { isOpening, open } = useOpenProfile({
    consultantId: id,
    isBookAgain: true,
    familyMember,
    setShowErrorModal: setShowConsultantErrorModal,
  });
  const bookAgain = () => {
    dispatch(setAppointmentTag({ appointmentTag: 'REBOOK_SINGLE_SCHEDULED' }));
    void open();
  };
  return (
    <Row variant="Gray03" alignItems="center" justifyContent="space-between" style={styles.over}>
      <AppText look="note" style={styles.text}>
        {strings.AppointmentEnddedBookAgain}
      </AppText>
      <ActionButton
        btnText={strings.BookAgain}
        isLoading={isOpening}
        onPress={bookAgain}
        btnStyle={styles.button}
      />
    </Row>
  );
}

/** When the chat opens, and meanwhile the question how the patient is. */
function Early({ appointment, openMood }: { appointment: AppointmentRecord; openMood: () => void }) {
  const language = useLang();
  const now = useNow();
  const start = sessionStart(appointment);
  const askForMood = () => {
    report(chatEvents.moodBannerPressed);
    openMood();
  };
  return (
    <View>
      <View style={styles.early}>
        <ChatMoodTrackerBanner onPress={askForMood} />
        {start === undefined ? null : (
          <AppText look="text" strong textAlign="center">
            {`${strings.sessionStart} ${startLabel(start, language, now)}`}
          </AppText>
        )}
      </View>
      <VariantView variant="Gray03" style={styles.note}>
        <AppText look="note" textAlign="center">
          {isStaging ? strings.chatOpen5Mins : strings.chatOpen12Hours}
        </AppText>
      </VariantView>
    </View>
  );
}

/** Day and time of a session in a sentence. */
function startLabel(start: number, language: LanguageCode, now: number) {
  const day = formatDate(start, 'DD MMMM YYYY', language);
  const isToday = day === formatDate(now, 'DD MMMM YYYY', language);
  const comma = language === 'ar' ? '،' : ',';
  return `${isToday ? strings.today : day}${comma} ${formatDate(start, 'hh:mm', language)} ${meridiem(dayjs(start), language === 'ar')}`;
}

const styles = StyleSheet.create({
  /** As high as the field that comes, so that the messages stay where they are. */
  loading: { height: height(56) + 2 * down.close },
  ended: { gap: across.close, padding: across.edge },
  over: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  text: { flexShrink: 1, maxWidth: '60%' },
  button: { flexShrink: 0, height: TOUCH, paddingHorizontal: across.edge },
  early: { gap: down.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  note: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});

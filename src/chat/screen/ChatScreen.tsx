import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useInstantTransfersListener } from '@/appointments';
import {
  AppointmentTransferringModal,
  ChatModals,
  readMessageIcons,
  VoicePlayerProvider,
} from '@/chat-messages';
import { report, hiddenFromRecordings } from '@/foundation/analytics';
import { chatEvents } from '@/foundation/analytics/events/chat';
import { useAfter, useUserId } from '@/foundation/here';
import { lazy, PlaceholderContext } from '@/foundation/lazy';
import { across, down } from '@/foundation/look';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { type CurrentAppointment, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { isKey } from '@/foundation/text';
import { TestsHomeDeliveryBanner } from '@/medical/laboratory';
import { useChannelPrompt } from '@/mood/sheet/prompts';
import { useKeyboardHeight } from '@/platform/keyboard';
import { onValue } from '@/platform/realtime';
import { markChatVisited, readVelmorAppointment, type VelmorAppointmentNode } from '@/server/chat';
import { useConsultantProfile } from '@/server/consultants';
import { useFirebaseListener } from '@/server/realtime';
import { ConversationProvider } from '@/shared/conversation/conversation';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { OfAppointment } from '@/shared/sessions/OfAppointment';
import { verifyIdApi } from '@/sign-in';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { SheetPart } from '@/ui-kit/states/SheetPart';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { useOutOfReach } from '@/ui-kit/view/out-of-reach';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ChatContext, type ChatState, useChatContext } from '../chat-context';
import { useChatMessages, newestClosed } from '../conversation/use-chat-messages';
import { ChatHeader } from '../header/ChatHeader';
import { ChatMessagesList } from '../list/ChatMessagesList';
import { ChatInput } from './ChatInput';
import { EncryptionScreen } from './EncryptionScreen';
import { useChatModals } from './use-chat-modals';
import { useSessionNotices } from './use-session-notices';

const MoodSettingsModal = lazy(async () => ({
  default: (await import('@/mood/sheet/MoodSettingsModal')).MoodSettingsModal,
}));

// This file is loaded ahead of the first chat that the patient opens.
readMessageIcons();

/** The chat of an appointment. Everything in it reads `ChatContext`, which is filled here. */
export default function ChatScreen() {
  const { appointmentId, consultantId } = useRouteParams<'chat-screen'>();
  useEffect(() => report(chatEvents.opened), [appointmentId]);
  // The notice of a message can tell the open screen to show another chat. Nothing of the first one may stay.
  return <ChatScreenHOC key={appointmentId} appointmentId={appointmentId} consultantId={consultantId} />;
}

interface ChatScreenHOCProps {
  appointmentId: string | undefined;
  consultantId: string | undefined;
}

/** Waits for the appointment, so that all that stands in the chat can count on it. */
export const ChatScreenHOC = ({ appointmentId, consultantId }: ChatScreenHOCProps) => (
  <OfAppointment appointmentId={appointmentId} title={strings.conversation}>
    {(appointment) => (
      <ChatScreenWithData
        appointment={appointment}
        consultantId={appointment.consultant?._id ?? consultantId}
      />
    )}
  </OfAppointment>
);

interface ChatScreenWithDataProps {
  appointment: CurrentAppointment;
  /** Missing until a consultant has taken an instant session. */
  consultantId: string | undefined;
}

const loading = { messages: [], chatLoading: true };

function ChatScreenWithData({ appointment, consultantId }: ChatScreenWithDataProps) {
  const isFocused = useIsFocused();
  const sheets = useChatModals(appointment);
  const profile = useConsultantProfile(consultantId);
  const consultant = profile.data ?? {};
  const velmorAppointment = useVelmorAppointment(appointment.id);
  const chat = useChatMessages({
    appointmentId: appointment._id,
    appointment,
    consultantId,
    consultant,
    isFocused,
    isOffline() {
      const { isConnected } = store.getState().network;
      if (isConnected) void profile.refetch();
      else sheets.setShowNoInternetModal(true);
      return !isConnected;
    },
    onDeleted: () => sheets.setShowDeleteSuccessModal(true),
  });
  useSessionNotices(appointment, isFocused);
  useInstantTransfersListener(appointment._id, appointment.type);

  const { isError, setShowErrorModalMessage } = chat;
  useEffect(() => {
    if (isError) setShowErrorModalMessage(strings.errorWhileLoadingMessages);
  }, [isError, setShowErrorModalMessage]);

  const isOpening = useTextsOpening(chat.chatLoading, chat.messages);
  const state: ChatState = {
    ...chat,
    ...(isOpening ? loading : null),
    ...sheets,
    appointment,
    velmorAppointment,
    verifyIdNumber: verifyIdApi,
    consultant,
    isPaused: profile.isPaused,
  };
  return (
    <ChatContext value={state}>
      <ConversationProvider chat={state}>
        <VoicePlayerProvider>
          <ChatScreenComponent />
        </VoicePlayerProvider>
      </ConversationProvider>
    </ChatContext>
  );
}

/** Header, messages, input, and the sheets over them. */
function ChatScreenComponent() {
  const chat = useChatContext();
  const { bottom } = useCustomInsets();
  const offsets = {
    translateYRateModal: useSharedValue(0),
    translateYImageModal: useSharedValue(0),
    translateYMediaModal: useSharedValue(0),
    translateYCaseStudyModal: useSharedValue(0),
    translateYPrescriptionModal: useSharedValue(0),
    translateYRateProgramModal: useSharedValue(0),
    translateYTreatmentPlanDetailsModal: useSharedValue(0),
  };
  // Held here and not beside its question, which goes as soon as the chat opens.
  const mood = useSheet<string | undefined>();
  const translateYMoodModal = useSharedValue(0);
  useChannelPrompt();

  const { _id, instantTransfer } = chat.appointment;
  useEffect(() => {
    // Without this mark the chat works all the same.
    markChatVisited(_id).catch(() => {});
  }, [_id]);

  const conversation = useOutOfReach(chat.showPending);
  const isBehindSheet =
    mood.show ||
    chat.showMediaModal ||
    chat.showImagesModal ||
    chat.showRatingModal ||
    chat.showProgramRateModal ||
    chat.showCaseStudyModal ||
    Boolean(chat.prescriptionData ?? chat.medicalReportData);

  return (
    // A sheet that is still being fetched takes no room.
    <PlaceholderContext value={null}>
      <View {...hiddenFromRecordings} style={styles.screen}>
        <AppStatusBar barStyle={isBehindSheet ? 'light-content' : 'dark-content'} />
        <View ref={conversation} style={styles.screen}>
          <RecedingPage behind={[...Object.values(offsets), translateYMoodModal]}>
            <AppScreenContainer bottomInsets={0}>
              <AboveKeyboard>
                <ChatHeader />
                <ChatMessagesList />
                {chat.chatLoading ? null : <Laboratory />}
                {chat.isKeyMissing ? <KeyMissingNote /> : null}
                <ChatInput openMood={() => mood.open()} />
              </AboveKeyboard>
              <VariantView variant={chat.chatLoading ? 'WhiteBase' : 'Gray03'} style={{ height: bottom }} />
            </AppScreenContainer>
          </RecedingPage>
        </View>
        <ChatModals {...offsets} />
        {mood.visible ? (
          <SheetPart state={mood}>
            <MoodSettingsModal isInChat state={mood} translateYModal={translateYMoodModal} />
          </SheetPart>
        ) : null}
        <AppointmentTransferringModal instantTransfer={Boolean(instantTransfer)} />
        <EncryptionScreen />
      </View>
    </PlaceholderContext>
  );
}

/** Above the keyboard of a small phone the messages need its room. */
const Laboratory = () => (useKeyboardHeight() > 0 ? null : <TestsHomeDeliveryBanner />);

/** Says why no text can be read or sent, for as long as that lasts. */
const KeyMissingNote = () => (
  <LiveView aria-live="polite">
    <VariantView variant="Blue03" style={styles.note}>
      <AppText look="note" textAlign="center">
        {strings.chatNotOpenedYet}
      </AppText>
    </VariantView>
  </LiveView>
);

/** When a reassurance session and its calls end. An entry that the servers take away is still what was last known. */
function useVelmorAppointment(appointmentId: string | undefined) {
  const userId = useUserId();
  const [velmorAppointment, setVelmorAppointment] = useState<VelmorAppointmentNode | null>(null);
  useFirebaseListener(() => {
    if (!isKey(userId) || !isKey(appointmentId)) return undefined;
    return onValue(`velmor-appointments/${userId}/${appointmentId}`, (node) => {
      if (node) setVelmorAppointment(readVelmorAppointment(node));
    });
  }, [userId, appointmentId]);
  return velmorAppointment;
}

/** Milliseconds. On a new device the keys can take longer than a patient likes to wait. */
const PATIENCE = 1000;

/** The messages of a chat that opens often arrive a moment before the key that makes them readable. */
function useTextsOpening(chatLoading: boolean, messages: ChatDisplayMessage[]) {
  const [isOver, setIsOver] = useState(false);
  const isOpening = !isOver && !chatLoading && newestClosed(messages) !== undefined;
  if (!isOver && !chatLoading && !isOpening) setIsOver(true);
  useAfter(isOpening ? PATIENCE : undefined, () => setIsOver(true));
  return isOpening;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  note: { paddingHorizontal: across.edge, paddingVertical: down.near },
});

import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useInstantTransfersListener } from '@/appointments';
import { VoicePlayerProvider } from '@/chat-messages/voice';
import { ChatContext } from '@/foundation/contexts';
import { type CurrentAppointment, store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { useConsultantProfile } from '@/server/consultants';
import { RowActionsProvider } from '@/shared/conversation/conversation';
import { verifyIdApi } from '@/sign-in';
import { type ChatState } from '../chat-context';
import { useChatMessages } from '../conversation/use-chat-messages';
import { ChatScreenComponent } from './ChatScreenComponent';
import { useChatModals } from './use-chat-modals';
import { useSessionNotices } from './use-session-notices';
import { useTextsOpening } from './use-texts-opening';

const loading = { messages: [], chatLoading: true };

interface ChatScreenWithDataProps {
  appointment: CurrentAppointment;
  /** Missing while nobody has taken an instant session. */
  consultantId: string | undefined;
}

/** Holds everything about the chat of an appointment for all that stands in it. */
export function ChatScreenWithData({ appointment, consultantId }: ChatScreenWithDataProps) {
  const isFocused = useIsFocused();
  const sheets = useChatModals(appointment);
  const profile = useConsultantProfile(consultantId);
  const consultant = profile.data ?? {};

  const { setShowNoInternetModal } = sheets;
  const isOffline = () => {
    if (store.getState().network.isConnected) {
      void profile.refetch();
      return false;
    }
    setShowNoInternetModal(true);
    return true;
  };
  const { setShowPermissionModal, setPermissionType, setShowDeleteSuccessModal } = sheets;
  const { setShowErrorModalMessage } = sheets;
  const chat = useChatMessages({
    appointmentId: appointment._id,
    appointment,
    consultantId,
    consultant,
    isFocused,
    isOffline,
    setShowPermissionModal,
    setPermissionType,
    setShowDeleteSuccessModal,
    setShowErrorModalMessage,
  });
  useSessionNotices(appointment, isFocused);
  useInstantTransfersListener(appointment._id, appointment.type);

  const { isError, setTempMessage, sendAgain } = chat;
  useEffect(() => {
    if (isError) setShowErrorModalMessage(strings.errorWhileLoadingMessages);
  }, [isError, setShowErrorModalMessage]);

  const isOpening = useTextsOpening(chat.chatLoading, chat.messages);
  const rowActions = { setTempMessage, sendAgain };
  const state: ChatState = {
    ...chat,
    ...(isOpening ? loading : null),
    ...sheets,
    appointment,
    verifyIdNumber: verifyIdApi,
    consultant,
    isPaused: profile.isPaused,
  };
  return (
    <ChatContext value={state}>
      <RowActionsProvider value={rowActions}>
        <VoicePlayerProvider>
          <ChatScreenComponent
            appointment={appointment}
            consultant={{ ...consultant, isLoading: profile.isLoading }}
          />
        </VoicePlayerProvider>
      </RowActionsProvider>
    </ChatContext>
  );
}

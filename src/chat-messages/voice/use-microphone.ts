import { useContext } from 'react';
import { type ChatState } from '@/chat';
import { ChatContext, EventChatContext } from '@/foundation/contexts';
import { getAndRequestMicPermission } from '@/foundation/permissions';
import { useConversation } from '@/shared/conversation/conversation';
import { type EventChatState } from '../event-chat/event-chat-context';

/** Whether the chat may use the microphone. It asks where that is open, and a refusal shows the way to the settings. */
export function useMicrophone() {
  const { setPermissionType, setShowPermissionModal } = useConversation();
  const ofEvent = useContext(EventChatContext) as EventChatState | undefined;
  const ofAppointment = useContext(ChatContext) as ChatState | undefined;
  return async () => {
    if (ofEvent?.permission.mic || ofAppointment?.micPermission) return true;
    const isAllowed = await getAndRequestMicPermission();
    if (isAllowed) {
      ofEvent?.setPermission({ ...ofEvent.permission, mic: true });
      ofAppointment?.setMicPermission(true);
    } else {
      setPermissionType('mic');
      setShowPermissionModal(true);
    }
    return isAllowed;
  };
}

import { getAndRequestMicPermission } from '@/foundation/permissions';
import { useConversation } from '@/shared/conversation/conversation';

/** Whether the chat may use the microphone. It asks where that is open, and a refusal shows the way to the settings. */
export function useMicrophone() {
  const chat = useConversation();
  return async () => {
    if (chat.micPermission) return true;
    const isAllowed = await getAndRequestMicPermission();
    if (isAllowed) chat.setMicPermission(true);
    else {
      chat.setPermissionType('mic');
      chat.setShowPermissionModal(true);
    }
    return isAllowed;
  };
}

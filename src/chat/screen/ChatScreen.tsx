import { readMessageIcons } from '@/chat-messages';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { ChatScreenHOC } from './ChatScreenHOC';

// This file is there before somebody opens a chat.
readMessageIcons();

export default function ChatScreen() {
  const { appointmentId, consultantId } = useRouteParams<'chat-screen'>();
  // The notice of a message can tell the open screen to show another chat. Nothing of the first one may stay.
  return <ChatScreenHOC key={appointmentId} appointmentId={appointmentId} consultantId={consultantId} />;
}

import { getCurrentRoute } from '@/foundation/navigation';
import { goToChat } from './go-to';

function chatOnScreen(): { appointmentId?: string } | undefined {
  const route = getCurrentRoute();
  return route?.name === 'chat-screen' ? (route.params ?? {}) : undefined;
}

export const isAnyChatOpen = () => Boolean(chatOnScreen());

/** A message that names no appointment has no chat to open: while none is open, that counts as open. */
export const isChatOpen = (appointmentId?: string) => chatOnScreen()?.appointmentId === appointmentId;

export function openOtherChat(appointmentId?: string) {
  if (!isChatOpen(appointmentId)) void goToChat(appointmentId);
}

export { RenderTextComponent } from './bubbles/RenderTextComponent';
export { MessagesListEmpty } from './empty/MessagesListEmpty';
export { TicketMessagesListEmpty } from './empty/TicketMessagesListEmpty';
export { ChatModals, type ChatSheetOffsets } from './host/ChatModals';
export { MessageList } from './list/MessageList';
export { MessageInput } from './MessageInput';
export { AppointmentTransferringModal } from './notes/AppointmentTransferringModal';
export { Message } from './row/Message';
export { readMessageIcons } from './read-icons';

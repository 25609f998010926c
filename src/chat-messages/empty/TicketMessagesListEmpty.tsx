import { EmptyPanel } from './EmptyPanel';

/** In place of the messages of a support ticket. */
export const TicketMessagesListEmpty = () => <EmptyPanel />;

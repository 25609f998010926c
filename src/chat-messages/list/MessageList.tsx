import { type ReactElement, type Ref } from 'react';
import { type ChatDisplayMessage } from '@/shared/conversation/message';

export interface MessageListProps {
  /** Newest first; the newest stands at the lower edge. */
  messages: ChatDisplayMessage[];
  /** Stays the same function as long as nothing but the messages has changed. */
  renderItem: (message: ChatDisplayMessage, index: number) => ReactElement;
  /** Near the oldest one. */
  onEndReached: () => void;
  /** Below the newest message. */
  header?: ReactElement;
  /** Above the oldest one. */
  footer?: ReactElement;
  empty?: ReactElement;
  ref?: Ref<unknown>;
}

/** The messages of a chat, from below upwards. */
export function MessageList(_props: MessageListProps) {
  return null;
}

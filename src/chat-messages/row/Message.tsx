import { memo } from 'react';
import { type ChatDisplayMessage } from '@/shared/conversation/message';

export interface MessageProps {
  item: ChatDisplayMessage;
  /** The one below it. */
  nextItem?: ChatDisplayMessage | null;
  /** For pictures. */
  toggleImagesModal?: ((key: string) => void) | null;
  /** In the chat of an event: the one above is from the same person. */
  samePrevSender?: boolean;
  /** For voice notes. */
  isFirst5Items?: boolean | null;
}

export const Message = memo(function Message(_props: MessageProps) {
  return null;
});

import { useContext, useState } from 'react';
import { ChatContext } from '@/foundation/contexts';
import { MessagesHeader } from './MessagesHeader';
import { type HeaderBar } from './use-header-bar';

/** Messages from which on the notices above the oldest one may be out of sight. */
const MANY = 8;

/** The bar above the messages, until the patient closes it. The next opening of the chat shows it again. */
export function MessagesHeaderContainer(bar: Pick<HeaderBar, 'position' | 'rowHeight'>) {
  const [show, setShow] = useState(true);
  const { messages } = useContext(ChatContext);
  const stored = messages.filter(({ key }) => key).length;
  return show && stored >= MANY ? <MessagesHeader {...bar} setShow={setShow} /> : null;
}

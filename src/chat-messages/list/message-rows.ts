import { type ReactElement } from 'react';
import { type ChatDisplayMessage } from '@/shared/conversation/message';

/** A message with what its bubble has to know of its place. */
export type MessageRow = {
  item: ChatDisplayMessage;
  /** The one below it. */
  newer?: ChatDisplayMessage;
  /** The one above it. */
  older?: ChatDisplayMessage;
  /** One of the five newest. */
  isRecent: boolean;
};

/** How far the patient has scrolled from the newest message, in points, and the heights that belong to it. */
export type ListPlace = { y: number; visible: number; content: number };

/** Worklets: on phones they run while the list moves. */
export type ScrollWatcher = {
  begin: (place: ListPlace) => void;
  move: (place: ListPlace) => void;
  end: (place: ListPlace) => void;
  /** The list goes on by itself. Browsers don't tell this apart. */
  glide: (place: ListPlace) => void;
  rest: () => void;
  /** The list or its contents have another height. */
  settle: (size: Pick<ListPlace, 'visible' | 'content'>) => void;
};

export interface MessageListProps {
  /** Newest first; the newest stands at the lower edge. A record that hasn't changed stays the same object. */
  messages: ChatDisplayMessage[];
  /** A function that stays the same: each new one draws all rows again. */
  renderItem: (row: MessageRow) => ReactElement;
  /** Who writes besides the patient, where that is one person. Phones say it with each new message. */
  sender?: string;
  /** Near the oldest one, again after each change of the list. */
  onEndReached: () => void;
  /** Below the newest message. */
  header?: ReactElement;
  /** Above the oldest one. */
  footer?: ReactElement;
  /** In place of the rows. */
  empty?: ReactElement;
  watcher?: ScrollWatcher;
}

/** Rows that are drawn together with the list. */
export const FIRST_ROWS = 12;

/** The message that the patient has just sent; the list goes to it wherever it stands. */
export const justSent = ([newest]: ChatDisplayMessage[]) => (newest?.sending ? newest.rowKey : undefined);

export const rowAt = (messages: ChatDisplayMessage[], index: number): MessageRow => ({
  item: messages[index]!,
  newer: messages[index - 1],
  older: messages[index + 1],
  isRecent: index < 5,
});

import { type StoredMessage } from '@/server/chat';
import { type Card } from '@/shared/conversation/join-messages';

/** The newest message and the time when the chat was opened. */
export type Opening = { newestKey: string; at: number };

const card = (type: string, after: string, timestamp: number, appointment?: string): Card => ({
  rowKey: `card-${type}`,
  after,
  message: { type, from: '', timestamp, appointment },
});

type Session = {
  appointmentId: string;
  mayAskForPlan: boolean;
  isWhole: boolean;
  opening: Opening | undefined;
};

/** What the app itself adds to the messages: the request for a treatment plan, and the case study at the beginning. */
export function cardsOf(
  { appointmentId, mayAskForPlan, isWhole, opening }: Session,
  stored: StoredMessage[],
) {
  const hasAsked = stored.some(
    ({ type, appointment }) => type === 'TREATMENT-PLAN' && appointment === appointmentId,
  );
  const cards: Card[] = [];
  if (opening && mayAskForPlan && !hasAsked) {
    cards.push(card('TREATMENT-PLAN', opening.newestKey, opening.at, appointmentId));
  }
  if (isWhole) cards.push(card('case-study', '', 0));
  return cards;
}

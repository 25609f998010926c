/*
 * Reports the start of a call to product analytics, with the session's labels as the caller made
 * them.
 */
import { formatDate } from '@/foundation/text';
import { type EventTable } from '../report';

type Session = {
  categoryLabel?: string;
  consultantType?: string;
  duration?: number;
  dataAndTimeLabel?: string;
  start?: Date | number;
};

/**
 * Details that a call lacks stay in the message as undefined; only `start` is reworked, into a
 * text.
 */
export const callEvents = {
  /** A call with customer service belongs to no session and has a time only. */
  started: ({ categoryLabel, consultantType, duration, dataAndTimeLabel, start }: Session) => [
    [
      'product',
      'Session Started',
      {
        'Session Type': categoryLabel,
        'Consultant Type': consultantType,
        'Session Duration': duration,
        'Session Schedule': dataAndTimeLabel,
        'Session Started': formatDate(start, 'YYYY-MM-DD : hh:mm A', 'en'),
      },
    ],
  ],
} satisfies EventTable;

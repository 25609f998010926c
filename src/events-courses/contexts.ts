import { defineContext } from '@/foundation/define-context';
import { type EventRecord, type useEventReviews } from '@/server/events';

/** One event or support group, with the way to join it. Its container fills it. */
type EventDetailsState = {
  event: EventRecord;
  /** Not only what a list says of it, which may lack its price. */
  isKnown: boolean;
  eventReviews: ReturnType<typeof useEventReviews>;
  /** Joins it, or leads to its payment. */
  bookEvent: () => void;
  /** Something is being joined or paid, here or on another screen. */
  isBooking: boolean;
  /** Tells what has gone wrong, above the page. */
  setError: (error: string) => void;
};

export const [EventDetailsContext, useEventDetailsContext] =
  defineContext<EventDetailsState>('EventDetailsContext');

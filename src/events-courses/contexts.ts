import { defineContext } from '@/foundation/define-context';
import { type EventRecord, type useEventReviews } from '@/server/events';

/** One event or support group. Its container fills it. */
type EventDetailsState = {
  event: EventRecord;
  /** Not only what a list says of it, which may lack its price. */
  isKnown: boolean;
  eventReviews: ReturnType<typeof useEventReviews>;
  /** Tells what has gone wrong, above the page. */
  setError: (error: string) => void;
};

export const [EventDetailsContext, useEventDetailsContext] =
  defineContext<EventDetailsState>('EventDetailsContext');

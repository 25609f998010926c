import { defineContext } from '@/foundation/define-context';
import { useEntryOfRoute } from '@/foundation/navigation/hooks';
import {
  type EventType,
  type useEventDetailsHook,
  type useEventReviews,
  type useGetEventsHook,
} from '@/server/events';

type EventList = ReturnType<typeof useGetEventsHook>;

/** The lists of the events screen, by the names of its tabs. Its container fills it. */
const [EventsContext, useEventLists] =
  defineContext<Record<'monitoring-events' | 'recorded-events' | 'upcoming-events', EventList>>(
    'EventsContext',
  );
export { EventsContext };
/** The list of the tab in which the caller stands. */
export const useEventsContext = () => useEntryOfRoute(useEventLists());

/** One event or support group, with the way to join it. Its container fills it. */
type EventDetailsState = {
  eventItem: ReturnType<typeof useEventDetailsHook>;
  eventReviews: ReturnType<typeof useEventReviews>;
  eventType: EventType | undefined;
  /** `isWithPlus`: the membership pays. `force` goes on after a guest has signed in. */
  bookEvent: (isWithPlus: boolean, force?: boolean) => Promise<unknown>;
  /** What the error sheet says. */
  error: string | null;
  setError: (error: string | null) => void;
};

export const [EventDetailsContext, useEventDetailsContext] =
  defineContext<EventDetailsState>('EventDetailsContext');

import { defineContext } from '@/foundation/define-context';
import { useEntryOfRoute } from '@/foundation/navigation/hooks';
import { type useGetEventsHook } from '@/server/events';

type EventList = ReturnType<typeof useGetEventsHook>;

/** The lists of the events screen, by the names of its tabs. Its container fills it. */
const [EventsContext, useEventLists] =
  defineContext<Record<'monitoring-events' | 'recorded-events' | 'upcoming-events', EventList>>(
    'EventsContext',
  );
export { EventsContext };
/** The list of the tab in which the caller stands. */
export const useEventsContext = () => useEntryOfRoute(useEventLists());

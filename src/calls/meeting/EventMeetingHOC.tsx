import { type ComponentType } from 'react';
import { EventMeetingContext } from '@/foundation/contexts';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useEventDetailsHook } from '@/server/events';
import { useEventMeetingData } from './use-event-meeting-data';

/** Gives the screen of a meeting what all that stands in it reads. */
export const EventMeetingHOC = (Screen: ComponentType) =>
  function EventMeetingWithData() {
    const { eventId } = useRouteParams<'event-meeting'>();
    const eventQuery = useEventDetailsHook(eventId);
    // Without its hosts an event still has people who talk to each other.
    const hosts = eventQuery.data?.event.consultants ?? (eventQuery.isError ? [] : undefined);
    const meeting = useEventMeetingData(hosts);
    return (
      <EventMeetingContext value={{ ...meeting, eventQuery }}>
        <Screen />
      </EventMeetingContext>
    );
  };

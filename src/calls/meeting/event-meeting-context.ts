import { defineContext } from '@/foundation/define-context';
import { type useEventDetailsHook } from '@/server/events';
import { type useEventMeetingData } from './use-event-meeting-data';

/** What the screen of a meeting hands down to its parts. */
export type EventMeetingValues = ReturnType<typeof useEventMeetingData> & {
  eventQuery: ReturnType<typeof useEventDetailsHook>;
};

export const [EventMeetingContext, useEventMeetingContext] =
  defineContext<EventMeetingValues>('EventMeetingContext');

import { store } from '@/foundation/store';
import { myEventKey, myEventLinkKey } from '@/server/appointments/keys';
import { readEventLink } from '@/server/appointments/records';
import { getMyEvent, getMyEventLink } from '@/server/appointments/requests';
import { keyOf, queryClient } from '@/server/query';
import { type EventRecord, readOwnEvent } from './records';
import { type EventDetails, eventDetailsApi } from './requests';

/** Every list of events begins with this name. */
export const eventsKey = keyOf('events');

/** For a guest `eventDetailsNoLoginKey`. */
export const eventDetailsKey = keyOf('eventDetails');
export const eventDetailsNoLoginKey = keyOf('eventDetailsNoLogin');

/**
 * Reads an event as it is now, for the screens that show it too. If the patient has a record of their own,
 * they have joined, whatever the event itself says.
 */
export async function readEventAnew(eventId: string): Promise<EventRecord> {
  const isGuest = store.getState().utils.noLoginUser;
  const own = isGuest ? undefined : getMyEvent(eventId).catch(() => undefined);
  const details = await eventDetailsApi(eventId, isGuest);
  const isSubscribed = details.event.isSubscribed || Boolean(readOwnEvent(await own)._id);
  const event = { ...details.event, isSubscribed };
  const key = isGuest ? eventDetailsNoLoginKey : eventDetailsKey;
  queryClient.setQueryData<EventDetails>(key(eventId), { ...details, event });
  return event;
}

/** Reads where the patient joins the meeting. Empty while there is no address yet. */
export async function readEventLinkAnew(eventId: string): Promise<string> {
  const reply = await getMyEventLink(eventId);
  queryClient.setQueryData(myEventLinkKey(eventId), reply);
  return readEventLink(reply).link;
}

/** Shows an event as joined at once. Then lists, page, link and the patient's record are read again. */
export function markEventJoined(eventId: string) {
  queryClient.setQueryData<EventDetails>(
    eventDetailsKey(eventId),
    (shown) => shown && { ...shown, event: { ...shown.event, isSubscribed: true } },
  );
  const changed = [eventsKey(), eventDetailsKey(eventId), myEventKey(eventId), myEventLinkKey(eventId)];
  for (const queryKey of changed) void queryClient.invalidateQueries({ queryKey });
}

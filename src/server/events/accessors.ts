import { useNoLoginUser } from '@/server/account';
import { useChatHistory } from '@/server/chat';
import { path } from '@/server/client';
import {
  keyOf,
  pageAfter,
  usePagedQuery,
  useScrollInfiniteQuery,
  useServerMutation,
  useServerQuery,
} from '@/server/query';
import { shownFaq } from '@/server/programs/faq';
import { shownReview } from '@/server/programs/reviews';
import { type EventType, readEvent } from './records';
import {
  eventDetailsApi,
  eventSubscribersApi,
  getEventFaq,
  getEventMessages,
  getEventReviewsApi,
  getEventsAPI,
  rateEventApi,
  resetUnReadEventChatCount,
} from './requests';

export const eventsKey = keyOf('events');

/** The events of one kind. Leave `mine` out where nobody chooses between all events and one's own. */
export const useGetEventsHook = (eventType: EventType, mine?: boolean) =>
  useScrollInfiniteQuery({
    name: eventsKey.root,
    dependedKey: [eventType, mine],
    fetcher: (page) => getEventsAPI(eventType, page, mine),
  });

/** For a guest `eventDetailsNoLoginKey`. */
export const eventDetailsKey = keyOf('eventDetails');
export const eventDetailsNoLoginKey = keyOf('eventDetailsNoLogin');

/** A guest's copy stands apart, so that nobody who has signed in is shown it. */
export function useEventDetailsHook(eventId = '') {
  const isGuest = useNoLoginUser();
  return useServerQuery({
    queryKey: (isGuest ? eventDetailsNoLoginKey : eventDetailsKey)(eventId),
    queryFn: () => eventDetailsApi(eventId, isGuest),
  });
}

export const eventReviewsKey = keyOf('event-reviews');

export const useEventReviews = (eventId?: string) =>
  usePagedQuery({
    queryKey: eventReviewsKey(eventId),
    loadPage: (page) => getEventReviewsApi(page, eventId ?? ''),
    nextPage: pageAfter('pageCount'),
    enabled: Boolean(eventId),
    shape: shownReview,
    gcTime: 0,
  });

export const eventFaqKey = keyOf('event-faq');

export function useEventFaq(eventId?: string) {
  const { data, isLoading } = useServerQuery({
    queryKey: eventFaqKey(eventId),
    queryFn: () => getEventFaq(eventId ?? ''),
    enabled: Boolean(eventId),
    select: shownFaq,
    retry: false,
  });
  return { data, isLoading };
}

/** The events that a consultant leads. */
export const useConsultantProfileEvent = ({ consultantId = '' }: { consultantId?: string }) =>
  useScrollInfiniteQuery({
    url: path`v2.0/api/consultants/${consultantId}/events`,
    shape: readEvent,
  });

export const eventSubscribersKey = keyOf('event-subscribers');

/** Who has joined an event, for those who have joined it too. */
export function useEventSubscribers(eventId = '') {
  const { data, isFetching, refetch } = useServerQuery({
    queryKey: eventSubscribersKey(eventId),
    queryFn: () => eventSubscribersApi(eventId),
    enabled: Boolean(eventId),
    // Names of other members aren't kept on the device.
    meta: { persist: false },
  });
  return { data, isFetching, refetch };
}

export const eventMessagesKey = keyOf('event-messages');

/** What has been written in the chat of an event. */
export const useGetEventMessages = (eventId = '') =>
  useChatHistory({
    queryKey: eventMessagesKey(eventId),
    loadPage: (place) => getEventMessages(eventId, place),
    enabled: Boolean(eventId),
  });

export const useResetUnReadEventChatCount = (eventId = '') =>
  useServerMutation({ mutationFn: () => resetUnReadEventChatCount(eventId) });

export const useRateEvent = () => useServerMutation({ mutationFn: rateEventApi });

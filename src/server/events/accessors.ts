import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { envConfig } from '@/foundation/env-config';
import { useUserId } from '@/foundation/here';
import { onValue } from '@/platform/realtime';
import { useNoLoginUser } from '@/server/account';
import { useChatHistory } from '@/server/chat';
import { path } from '@/server/client';
import {
  fetchPage,
  keyOf,
  pageUnlessLast,
  usePagedQuery,
  useServerMutation,
  useServerQuery,
  extendResult,
} from '@/server/query';
import { shownFaq, shownReview } from '@/server/reviews';
import { asNumber, asRecord } from '../app-types';
import { useFirebaseListener } from '../realtime';
import { eventDetailsKey, eventDetailsNoLoginKey, eventsKey } from './cached';
import { type EventType, readEvent } from './records';
import {
  addEventSurveyApi,
  eventDetailsApi,
  eventSubscribersApi,
  getEventFaq,
  getEventMessages,
  getEventReviewsApi,
  getEventsAPI,
  rateEventApi,
  resetUnReadEventChatCount,
  getOngoingEvent,
} from './requests';

/** The events of one kind. `mine` is only for screens that offer both all events and the patient's own. */
export const useGetEventsHook = (eventType: EventType, mine?: boolean) =>
  usePagedQuery({
    queryKey: eventsKey([eventType, mine]),
    loadPage: (page) => getEventsAPI(eventType, page, mine),
    nextPage: pageUnlessLast,
  });

/** A guest's copy has a key of its own, so that it isn't shown after a sign-in. */
export function useEventDetailsHook(eventId = '') {
  const isGuest = useNoLoginUser();
  return useServerQuery({
    queryKey: (isGuest ? eventDetailsNoLoginKey : eventDetailsKey)(eventId),
    queryFn: () => eventDetailsApi(eventId, isGuest),
  });
}

export const useEventReviews = (eventId?: string) =>
  usePagedQuery({
    queryKey: ['event-reviews', eventId],
    loadPage: (page) => getEventReviewsApi(page, eventId ?? ''),
    enabled: Boolean(eventId),
    shape: shownReview,
    gcTime: 0,
  });

export function useEventFaq(eventId?: string) {
  const { data, isLoading } = useServerQuery({
    queryKey: ['event-faq', eventId],
    queryFn: () => getEventFaq(eventId ?? ''),
    enabled: Boolean(eventId),
    select: shownFaq,
    retry: false,
  });
  return { data, isLoading };
}

/** The events that a consultant leads. */
export const useConsultantProfileEvent = ({ consultantId = '' }: { consultantId?: string }) =>
  usePagedQuery({
    queryKey: ['consultant-events', consultantId],
    loadPage: (page) => fetchPage(path`v2.0/api/consultants/${consultantId}/events`, page),
    shape: readEvent,
  });

export const eventSubscribersKey = keyOf('event-subscribers');

/** The members of an event, for patients who have joined it too. */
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

/** What has been written in the chat of an event. */
export const useGetEventMessages = (eventId = '') =>
  useChatHistory({
    queryKey: ['event-messages', eventId],
    loadPage: (place) => getEventMessages(eventId, place),
    enabled: Boolean(eventId),
  });

export const useResetUnReadEventChatCount = (eventId = '') =>
  useServerMutation({ mutationFn: () => resetUnReadEventChatCount(eventId) });

export const useAddEventSurvey = () => useServerMutation({ mutationFn: addEventSurveyApi });

export const useRateEvent = () => useServerMutation({ mutationFn: rateEventApi });

export const ongoingEventKey = keyOf('ongoing-event');

/** The event that the patient takes part in, read again whenever the patient comes back to the screen. */
export function useOngoingEvent(enabled = true) {
  const result = useServerQuery({
    queryKey: ongoingEventKey(),
    queryFn: getOngoingEvent,
    enabled,
    // By the next start the event may be over.
    meta: { persist: false },
  });
  const [isOnlyRefetching, setIsOnlyRefetching] = useState(false);
  // The query makes its first read by itself, so the first focus doesn't ask.
  const isFirstFocus = useRef(true);
  const { refetch } = result;

  useFocusEffect(
    useCallback(() => {
      if (isFirstFocus.current) {
        isFirstFocus.current = !enabled;
      } else if (enabled) {
        setIsOnlyRefetching(true);
        void refetch({ cancelRefetch: false }).finally(() => setIsOnlyRefetching(false));
      }
    }, [enabled, refetch]),
  );
  return extendResult(result, { isOnlyRefetching });
}

/** How much the patient hasn't read yet in the chat of an event. */
export function useUnreadEventMessages(eventId = '') {
  const patientId = useUserId();
  const [unread, setUnread] = useState(0);
  useFirebaseListener(() => {
    if (!eventId || !patientId) return undefined;
    return onValue(`${envConfig.totalEventChatCount}/${eventId}/${patientId}`, (value) =>
      setUnread(asNumber(asRecord(value).count)),
    );
  }, [eventId, patientId]);
  return unread;
}

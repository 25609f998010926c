import { asList, asRecord, asText } from '@/server/app-types';
import { http, path } from '@/server/client';
import { readPage } from '@/server/app-types/read-page';
import { readHistory } from '@/server/chat/read-message';
import { type MessagePlace } from '@/server/query';
import { readFaq, readReview } from '@/server/reviews';
import { type EventRecord, type EventType, meetingUid, readEvent } from './records';

/** Events of one kind, or all. With `mine` only those that the patient has joined. */
export async function getEventsAPI(eventType: EventType | undefined, page: number, mine?: boolean) {
  const address =
    path`api/events?sort=order:desc&page=${page}` +
    (eventType ? path`&eventType=${eventType}` : '') +
    (mine ? '&isSubscribed=true' : '');
  return readPage((await http.get<unknown>(address, { headers: { apiversion: 'v4' } })).data, readEvent);
}

export type EventDetails = { event: EventRecord };

/** The server gives the hosts in the order in which they were last changed. */
export async function eventDetailsApi(eventId: string, isGuest: boolean): Promise<EventDetails> {
  const address = isGuest ? path`api/events/by-query-param?id=${eventId}` : path`api/events/${eventId}`;
  const reply = asRecord((await http.get<unknown>(address)).data);
  const event = readEvent(reply.event);
  const consultants = event.consultants.toSorted((a, b) => a.updated_at - b.updated_at);
  return { ...reply, event: { ...event, consultants } };
}

/** The event that the patient has joined last, if any. */
export async function getOngoingEvent() {
  const reply = asRecord((await http.get<unknown>('v2.0/api/events/last-subscription')).data);
  const subscription = asRecord(reply.eventSubscription);
  return {
    ...reply,
    eventSubscription: subscription.event ? { ...subscription, event: readEvent(subscription.event) } : null,
  };
}

export type EventSubscriberRecord = { _id: string; name: string };

/** The members of the event, by the number that its meeting gives each of them. */
export async function eventSubscribersApi(eventId: string): Promise<Record<number, EventSubscriberRecord>> {
  const { data } = await http.get<unknown>(path`api/events/${eventId}/subscribers`);
  const subscribers = asList(asRecord(data).subscribers, (value) => {
    const subscriber = asRecord(value);
    return { ...subscriber, _id: asText(subscriber._id), name: asText(subscriber.name) };
  });
  return Object.fromEntries(subscribers.map((subscriber) => [meetingUid(subscriber._id), subscriber]));
}

/** Tells that the patient has come to the event's meeting. */
export const attendEvent = async (eventId: string) =>
  (await http.post<unknown>('api/events/attendees', { eventId })).data;

export async function getEventMessages(eventId: string, place: MessagePlace) {
  const { data } = await http.get<unknown>('api/events/chats/recent', { params: { eventId, ...place } });
  return readHistory(data, place);
}

/** Tells that the patient has read what is new in the event's chat. */
export const resetUnReadEventChatCount = async (eventId: string) =>
  (await http.put<unknown>(path`api/events/chat/reset?eventId=${eventId}`)).data;

export const getEventReviewsApi = async (page = 1, eventId: string) =>
  readPage((await http.get<unknown>(path`v2.0/api/events/${eventId}/rates?page=${page}`)).data, readReview);

type EventRating = { eventId: string; eventSubscriptionId: string; rate: number; comment: string };

export async function rateEventApi({ eventId, eventSubscriptionId, rate, comment }: EventRating) {
  const address = path`v2.0/api/events/${eventId}/subscriptions/${eventSubscriptionId}/rate`;
  return (await http.put<unknown>(address, { rate, comment })).data;
}

export async function getEventFaq(eventId: string) {
  const faq = readFaq((await http.get<unknown>(path`v2.0/api/events/${eventId}/faq`)).data);
  if (!faq) throw new Error('');
  return faq;
}

/** What the patient says after an event. */
export type EventSurveyAnswers = {
  /** The event's id. */
  event: string;
  /** 5, 3 or 1, from very satisfied to not satisfied. The next one has the same values. */
  specialistPerformanceValues: number;
  sessionBenefit: number;
  sufficientDuration: boolean;
  enoughTimeToTalk: boolean;
  preferToJoinSupportGroups: boolean;
  wouldRecommendFriend: boolean;
  futureSessionsTopics: string;
  howYouKnowUS: string;
  suggestions: string;
};

export const addEventSurveyApi = async (answers: EventSurveyAnswers) =>
  (await http.put<unknown>('v2.0/api/events/survey', answers)).data;

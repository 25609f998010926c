/*
 * Serves events and support groups: lists, details, meeting links, members, ratings and surveys.
 * Events and subscriptions are lists shared by the handlers, and a subscription ties a patient's
 * id to an event's id. Reading is mostly open to visitors, while links, subscribers and attendance
 * first go through a membership check. Ratings and surveys are written onto the caller's own
 * subscription, and a rating also joins the opinions of the event.
 */
import { groups } from '../acts/groups';
import { answer, fail } from '../answers';
import consultantsData from '../data/consultants';
import { eventView } from '../data/event-view';
import eventsData, { eventFaq, statusOf } from '../data/events';
import { opinionFrom } from '../data/opinions';
import serverData, { type Patient } from '../data/server';
import { fields } from '../fields';
import { find, page } from '../records';
import { defineRoutes, type Request } from '../routing';

export default defineRoutes((on, service) => {
  const { data } = service;
  const { events, subscriptions } = data(eventsData);
  // This runs once, while the routes are being set up, so it covers the groups that are in the
  // list at that moment.
  events.filter(({ eventType }) => eventType === 'groupMonitoring').forEach(groups(service).follow);
  const { consultants } = data(consultantsData);

  const own = ({ id }: Patient) => subscriptions.filter(({ patient }) => patient === id);
  // A null event, from a query without the id, equals no event id and gives undefined.
  const joined = (patient: Patient, event: string | null) =>
    own(patient).find((subscription) => subscription.event === event);

  on.get('api/events', { apiversion: 'v4' }, (request) => {
    const { query, visitor } = request;
    const kind = query.get('eventType');
    const mine = query.get('isSubscribed') === 'true';
    // Both filters must pass, and an absent one lets everything through. With isSubscribed=true a
    // request without a visitor gets an empty list, not an error.
    const wanted = events.filter(
      ({ _id, eventType }) =>
        (!kind || eventType === kind) && (!mine || Boolean(visitor && joined(visitor, _id))),
    );
    const found = page(wanted, query);
    return { ...found, data: found.data.map(eventView(data, request)) };
  });

  /** In the reply for one event the id is `id`, and in lists it is `_id`. */
  const details = (request: Request, id: string | null) => {
    const { _id, ...event } = eventView(data, request)(find(events, id));
    return { event: { id: _id, ...event } };
  };
  on.get('api/events/:id', { access: 'patient' }, (request) => details(request, request.params.id));
  on.get('api/events/by-query-param', (request) => details(request, request.query.get('id')));

  on.get('v2.0/api/consultants/:id/events', (request) => {
    const { _id } = find(consultants, request.params.id);
    const found = page(
      events.filter(({ hosts }) => hosts.includes(_id)),
      request.query,
    );
    const view = eventView(data, request);
    // This list has the name of the picture's file instead of its address.
    const shown = found.data.map((event) => {
      // The image is written after the spread so that it replaces one that comes from the view,
      // and the hash moves to the name image_blurhash.
      const { image_hash, ...rest } = view(event);
      return { ...rest, image: event.picture().file, image_blurhash: image_hash };
    });
    return { ...found, data: shown };
  });

  // A patient who has not joined gets an empty object, not an error.
  on.get('api/events/my-event', ({ query, patient }) => joined(patient, query.get('eventId')) ?? {});

  // The group that is meeting now.
  on.get('v2.0/api/events/last-subscription', (request) => {
    // Returning an array of one or none lets flatMap filter and convert in one pass. The event's
    // id in the subscription gives way to the full view, and the reply takes the first match or
    // null.
    const current = own(request.patient).flatMap((subscription) => {
      const event = find(events, subscription.event);
      const isOn = event.isInsideApp && statusOf(event) === 'STARTED';
      return isOn ? [{ ...subscription, event: eventView(data, request)(event) }] : [];
    });
    return { eventSubscription: current[0] ?? null };
  });

  // Looks up the event before membership is tested, and returns it so that callers need no second
  // search.
  const onlyMembers = (patient: Patient, id: string) => {
    const event = find(events, id);
    if (!joined(patient, id)) fail(403, { message: 'Only for those who have joined' });
    return event;
  };
  on.get('api/events/:id/link', ({ params, patient }) => {
    const { link, isInsideApp, _id } = onlyMembers(patient, params.id);
    // Groups inside the app have no outside link, so they give null. Otherwise a stored link wins,
    // and without one the first eight characters of the id make the address: "64a1b2c3d4e5" gives
    // "64a1b2c3".
    return { link: isInsideApp ? null : (link ?? `https://example.com/meetings/${_id.slice(0, 8)}`) };
  });
  on.get('api/events/:id/subscribers', ({ params, patient }) => {
    const { _id, members } = onlyMembers(patient, params.id);
    const patients = subscriptions
      .filter(({ event }) => event === _id)
      .map((subscription) => find(data(serverData).patients, subscription.patient));
    // Patients are cut down to id and name, so the rest of their records stays out of a reply that
    // other members read.
    return { subscribers: [...members, ...patients.map(({ id, name }) => ({ _id: id, name }))] };
  });

  on.post('api/events/attendees', ({ body, patient }) => {
    // Called for its check alone: the attendance itself is not stored.
    onlyMembers(patient, fields(body, { eventId: 'id' }).eventId);
    return answer(200);
  });

  on.get('v2.0/api/events/:id/rates', ({ params, query }) => page(find(events, params.id).opinions, query));
  on.get('v2.0/api/events/:id/faq', ({ params }) => ({
    data: { event: find(events, params.id)._id, faq: eventFaq },
  }));

  on.put('v2.0/api/events/:id/subscriptions/:subscription/rate', ({ params, body, patient }) => {
    const subscription = find(own(patient), params.subscription);
    // The search above covers all of the patient's subscriptions, so this makes sure that the one
    // found is for the event in the address.
    if (subscription.event !== params.id) fail(404, { message: 'Not found' });
    const opinion = opinionFrom(body, patient);
    subscription.rate = opinion.rate;
    find(events, params.id).opinions.unshift(opinion);
    return { eventRate: opinion };
  });

  on.put('v2.0/api/events/survey', ({ body, patient }) => {
    // The event is split off, so the stored survey holds the answers alone. A later survey
    // replaces the earlier one.
    const { event, ...survey } = fields(body, {
      event: 'id',
      specialistPerformanceValues: 'number',
      sessionBenefit: 'number',
      sufficientDuration: 'boolean',
      enoughTimeToTalk: 'boolean',
      preferToJoinSupportGroups: 'boolean',
      wouldRecommendFriend: 'boolean',
      futureSessionsTopics: 'text',
      howYouKnowUS: 'text',
      suggestions: 'text',
    });
    const subscription = joined(patient, event) ?? fail(403, { message: 'Only for those who have joined' });
    subscription.survey = survey;
    return answer(200);
  });
});

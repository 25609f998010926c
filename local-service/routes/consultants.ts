/*
 * Finds consultants for the various lists, keeps requests for reminders and works out which times
 * can be booked. The lists start from findConsultants or from all consultants, and most shape each
 * record with a view made for the request. Free times are put together day by day from the
 * consultant, the chosen length and the existing bookings. The handlers themselves write only to
 * the reminders.
 */
import { fail } from '../answers';
import { findConsultants } from '../data/consultant-search';
import { companyConsultantView, consultantView, ratingOf } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import matching from '../data/matching';
import { BOOKABLE, slotsOf, startOfDay } from '../data/schedules';
import storiesData from '../data/stories';
import { find, page } from '../records';
import { defineRoutes } from '../routing';

const DAY = 86_400_000;
const MINUTE = 60_000;

/**
 * Refuses an empty value as well as a missing one, so callers get text with something in it.
 */
const needed = (query: URLSearchParams, name: string) =>
  query.get(name) || fail(400, { error: `${name} must be given` });

/**
 * Tells three cases apart: no date gives undefined, so the caller can choose a default, a readable
 * date gives milliseconds, and an unreadable one fails.
 */
const dayOf = (query: URLSearchParams, name: string) => {
  const given = query.get(name);
  const day = given ? Date.parse(given) : undefined;
  return Number.isNaN(day) ? fail(400, { error: `${name} must be a date` }) : day;
};

export default defineRoutes((on, { data }) => {
  const { consultants, booked, reminders, packages } = data(consultantsData);
  const { durations } = data(matching);
  const { stories } = data(storiesData);

  on.get('v2.0/api/consultants/search', { apiversion: 'v3' }, (request) => {
    // The page is cut before the views are made, so only the consultants that are sent go through
    // consultantView.
    const found = page(findConsultants(data, request.query), request.query, { limit: 20 });
    return { ...found, data: found.data.map(consultantView(data, request)) };
  });

  // For the name search and the couples' list. Page 0 has a few faces, and the number of all consultants.
  on.get('api/consultants/types', { apiversion: 'v3' }, (request) => {
    const found = page(findConsultants(data, request.query), request.query);
    return { ...found, data: found.data.map(consultantView(data, request)) };
  });

  on.get('api/consultants', (request) => {
    const ids = needed(request.query, 'id').split(',');
    const view = consultantView(data, request);
    // The result follows the order of the stored consultants, not that of the ids, and ids without
    // a consultant are left out. Stories that belong to a highlight are not included.
    return consultants
      .filter(({ _id }) => ids.includes(_id))
      .map((consultant) => ({
        ...view(consultant),
        rating: ratingOf(consultant),
        stories: stories.filter((story) => story.consultant === consultant._id && !story.highlight),
      }));
  });

  on.get('api/consultants/recent', { access: 'patient' }, () => ({
    onlineConsultants: consultants
      .filter(({ isOnline }) => isOnline)
      .slice(0, 12)
      .map((consultant) => ({
        _id: consultant._id,
        profile_image: consultant.portrait().url,
        profile_image_hash: consultant.portrait().blurHash,
      })),
  }));

  on.get('api/consultants/business-consultants', (request) => {
    // A query of its own lets only the name through to the search; other filters in the request
    // have no effect. Paging still reads the request.
    const asked = new URLSearchParams({ halvioBusiness: 'true', name: request.query.get('name') ?? '' });
    const found = page(findConsultants(data, asked), request.query);
    return { ...found, data: found.data.map(companyConsultantView(data, request)) };
  });

  on.get('api/appointments/free-appointments/consultants', (request) => ({
    result: consultants
      .filter(({ offersFreeSession }) => offersFreeSession)
      .map(companyConsultantView(data, request)),
  }));

  on.get('v2.0/api/consultants/top-consultants', (request) => {
    // Cut to 20 before paging, so no page goes beyond the twentieth.
    const best = findConsultants(data, new URLSearchParams({ sortByFavCount: 'DESC' })).slice(0, 20);
    return page(best.map(consultantView(data, request)), request.query, { limit: 5 });
  });

  on.put('api/consultants/subscribe', ({ query, patient }) => {
    const { _id } = find(consultants, needed(query, 'consultantId'));
    // The first patient to ask creates the set. Asking again adds nothing, because a set keeps
    // each id once.
    const patients = reminders.get(_id) ?? new Set();
    reminders.set(_id, patients.add(patient.id));
    return { _id, patients: [...patients] };
  });

  on.get('v2.0/api/duration', ({ query }) => {
    const id = query.get('consultantId');
    // With a consultant, only the lengths that consultant accepts; otherwise all of them.
    return id ? find(consultants, id).acceptedDuration : durations;
  });

  // Days and minutes are in UTC. Without dates, it gives every free time.
  on.get('v2.0/api/consultant-busy-schedules/available-dates', ({ query }) => {
    const { _id, isFullyBooked } = find(consultants, needed(query, 'consultant'));
    const { duration } = find(durations, needed(query, 'duration'));
    const now = Date.now();
    // A start in the past is moved to today, and the time of day is dropped so that the steps
    // below begin at midnight.
    const first = startOfDay(Math.max(now, dayOf(query, 'startDate') ?? now));
    // The end never lies further ahead than BOOKABLE, even when a later date or none is given.
    const last = Math.min(now + BOOKABLE, dayOf(query, 'endDate') ?? Infinity);
    // Adding 1 includes the last day, and Array.from drops the fraction: from midnight to noon two
    // days later is 2.5 + 1 = 3.5, so 3 days. An end before the start would give a negative
    // length, which becomes 0.
    const days = Array.from({ length: Math.max(0, (last - first) / DAY + 1) }, (_, at) => first + at * DAY);
    const availableDates = days.flatMap((day) => {
      const slots = isFullyBooked ? [] : slotsOf(_id, day, duration, booked);
      // Days with no free time are left out altogether, so a fully booked consultant gives an
      // empty list.
      if (!slots.length) return [];
      // Times become minutes since the start of the day: 09:30 to 10:00 gives [570, 600].
      const ranges = slots.map(({ start, end }) => ({
        range: [(start - day) / MINUTE, (end - day) / MINUTE],
        complementaryDate: null,
        complementaryRange: null,
      }));
      return [{ date: new Date(day).toISOString(), ranges }];
    });
    return { availableDates };
  });

  on.get('api/appointment/package', () => packages);
});

/*
 * Turns an event into the object that the app shows in lists. `eventView` is set up with the data
 * and the reader, then called for an event. It counts the subscriptions, resolves the hosts
 * through the view for companies and writes the times as Riyadh's clocks show them. Status and
 * membership are worked out at every call, so they follow the clock and new subscriptions.
 */
import { find, type Data } from '../records';
import { companyConsultantView } from './consultant-view';
import consultantsData from './consultants';
import eventsData, { statusOf, type Event } from './events';
import favouritesData, { isMarked } from './favourites';
import type { Reader } from './server';

const HOUR = 3_600_000;
/** A moment as Riyadh's clocks and calendars show it. */
const inRiyadh = (moment: number) => new Date(moment + 3 * HOUR).toISOString();

/**
 * An event without a start gets neither date nor time, and spreading the empty object leaves both
 * fields out.
 */
function timesOf({ start, minutes }: Event) {
  if (start === undefined) return {};
  // The moment is moved by three hours and then read as UTC, so the results serve for cutting out
  // text and are not real moments. A start at 17:00 UTC gives '20:00' and, after 90 minutes,
  // '21:30'. An event that runs past midnight ends on the next date.
  const [first, last] = [inRiyadh(start), inRiyadh(start + minutes * 60_000)];
  return {
    eventDate: { startDate: first.slice(0, 10), endDate: last.slice(0, 10) },
    eventTime: { startTime: first.slice(11, 16), endTime: last.slice(11, 16) },
  };
}

function hostsOf(data: Data, reader: Reader, { hosts }: Event) {
  const view = companyConsultantView(data, reader);
  return hosts.map((id, at) => {
    const { _id, name, nameV2, speciality, profile_image, profile_image_hash, type } = view(
      find(data(consultantsData).consultants, id),
    );
    // `updated_at` falls by one millisecond per host, which gives the first host the highest value
    // and makes each value unique.
    return {
      _id,
      name,
      nameV2,
      speciality,
      profile_image,
      profile_image_hash,
      typeId: type,
      // Lists have an order of their own. The app sorts the details by this field.
      updated_at: 1_700_000_000_000 - at,
    };
  });
}

/** An event as lists give it. */
export const eventView = (data: Data, reader: Reader) => (event: Event) => {
  const { _id, eventType, titleV2, descriptionV2, goals, cost, oldCost, certificate, isInsideApp } = event;
  const { subscriptions } = data(eventsData);
  // Subscriptions of all patients to this event, needed for the count as well as for
  // `isSubscribed`.
  const joined = subscriptions.filter((subscription) => subscription.event === _id);
  const { url, blurHash } = event.picture();
  // Invented members and real subscriptions share the seats. 'Calmer together' starts with 7
  // members and 3 subscriptions, so 10 of 12 seats are taken. The number isn't capped and can
  // exceed the seats.
  const taken = event.members.length + joined.length;
  return {
    _id,
    eventType,
    title: titleV2[reader.language],
    titleV2,
    descriptionV2,
    goals,
    cost,
    oldCost,
    certificate,
    isInsideApp,
    ...timesOf(event),
    image: url,
    image_hash: blurHash,
    consultants: hostsOf(data, reader, event),
    isSubscribed: joined.some(({ patient }) => patient === reader.visitor?.id),
    isFav: isMarked(data(favouritesData), reader.visitor, 'event', _id),
    ...(event.numberOfSeats && {
      GroupSessionDetails: { numberOfSeats: event.numberOfSeats, currentSeatsCount: taken },
    }),
    subscribedPatientsCount: taken,
    ratesCount: event.opinions.length,
    status: statusOf(event),
    isZoomMeeting: !isInsideApp,
    // For most paid events, the link is only sent after joining.
    ...(event.isLinkOpen && { link: event.link }),
  };
};

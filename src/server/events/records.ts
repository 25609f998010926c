import {
  asFlag,
  asList,
  asLocalText,
  asMoment,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
} from '@/server/app-types';
import { type ConsultantRecord, readConsultant } from '@/server/consultants';

/** "groupMonitoring" is a support group. */
export type EventType = 'live' | 'recorded' | 'groupMonitoring';

export type EventHost = ConsultantRecord & { updated_at: number };
type EventGoal = { title: LocalText; description: LocalText };

/** An event or a support group. Older events have some values in other fields, which are read into these. */
export type EventRecord = {
  _id: string;
  /** The same id: some replies give only one of the two. */
  id: string;
  eventType: string;
  titleV2: LocalText;
  /** The description. */
  descriptionV2: LocalText;
  goals: EventGoal[];
  /** Some requests give the file under the server's assets, others the whole address: see `pictureAddress`. */
  image: string;
  image_hash: string;
  /** "YYYY-MM-DD"; empty while no day is set. */
  eventDate: { startDate: string; endDate: string };
  /** "HH:mm", on a clock of 24 hours. */
  eventTime: { startTime: string; endTime: string };
  cost: number;
  oldCost: number;
  certificate: boolean;
  consultants: EventHost[];
  /** The person who leads an event that has no consultant of the service. */
  trainerInfoV2: { name: LocalText; jobTitle: LocalText };
  /** The patient has joined. */
  isSubscribed: boolean;
  isFav: boolean;
  /** Missing where seats aren't counted. */
  GroupSessionDetails: { numberOfSeats: number; currentSeatsCount: number } | undefined;
  subscribedPatientsCount: number;
  ratesCount: number;
  /** "PENDING", "STARTED" or "ENDED". */
  status: string;
  /** A support group that meets in the app. */
  isInsideApp: boolean;
  isZoomMeeting: boolean;
  /** The address of a meeting outside the app. */
  link: string;
};

const readHost = (value: unknown): EventHost => {
  const { updated_at } = asRecord(value);
  return {
    ...readConsultant(value),
    updated_at: asMoment(updated_at) ?? 0,
  };
};

const isLocalText = (value: unknown) => 'ar' in asRecord(value) || 'en' in asRecord(value);

/** A goal is a title with a description, or a title alone. */
function readGoal(value: unknown): EventGoal {
  const { title, description } = asRecord(value);
  return { title: asLocalText(title ?? value), description: asLocalText(description) };
}

function readGoals({ goals, description, descriptionV2 }: Fields): EventGoal[] {
  const older = asRecord(descriptionV2).goals ?? descriptionV2 ?? asRecord(description).goals;
  const listed = [goals, older].find((list) => Array.isArray(list) && list.length > 0) ?? [older];
  return asList(listed, readGoal).filter(({ title }) => title.ar);
}

function readTrainer({ trainer, trainerInfoV2 }: Fields) {
  const { name, jobTitle, additionalInfo } = asRecord(trainerInfoV2 ?? trainer);
  return { name: asLocalText(name), jobTitle: asLocalText(jobTitle ?? additionalInfo) };
}

function readSeats(value: unknown) {
  const { numberOfSeats, currentSeatsCount } = asRecord(value);
  // A missing number must not make a group look full.
  if (numberOfSeats == null || currentSeatsCount == null) return undefined;
  return { numberOfSeats: asNumber(numberOfSeats), currentSeatsCount: asNumber(currentSeatsCount) };
}

/** Seats that are still free, or nothing if they aren't counted. It is never below 0. */
export const seatsLeft = ({ GroupSessionDetails: seats }: EventRecord) =>
  seats && Math.max(0, seats.numberOfSeats - seats.currentSeatsCount);

/** What the patient has said about an event that they have joined. If they haven't, there is no `_id`. */
export function readOwnEvent(reply: unknown) {
  const { _id, rate, survey } = asRecord(asRecord(reply).eventSubscription ?? reply);
  return { _id: asText(_id), rate: asNumber(rate), survey };
}

/** The number that a meeting gives a patient or a host: the last 8 digits of the id. */
export const meetingUid = (id: string) => parseInt(id.slice(16), 16);

/** Reads an event out of any reply. Reading a record twice changes nothing. */
export function readEvent(value: unknown): EventRecord {
  const event = asRecord(value);
  const about = event.descriptionV2 ?? event.description;
  const { startDate, endDate } = asRecord(event.eventDate);
  const { startTime, endTime } = asRecord(event.eventTime);
  const _id = asText(event._id) || asText(event.id);
  return {
    ...event,
    _id,
    id: asText(event.id) || _id,
    eventType: asText(event.eventType),
    titleV2: asLocalText(event.titleV2 ?? event.title),
    descriptionV2: asLocalText(isLocalText(about) ? about : asRecord(about).header),
    goals: readGoals(event),
    image: asText(event.image),
    image_hash: asText(event.image_hash) || asText(event.image_blurhash),
    eventDate: { startDate: asText(startDate), endDate: asText(endDate) },
    eventTime: { startTime: asText(startTime), endTime: asText(endTime) },
    cost: asNumber(event.cost),
    oldCost: asNumber(event.oldCost),
    certificate: asFlag(event.certificate),
    consultants: asList(event.consultants, readHost),
    trainerInfoV2: readTrainer(event),
    isSubscribed: asFlag(event.isSubscribed),
    isFav: asFlag(event.isFav),
    GroupSessionDetails: readSeats(event.GroupSessionDetails),
    subscribedPatientsCount: asNumber(event.subscribedPatientsCount),
    ratesCount: asNumber(event.ratesCount),
    status: asText(event.status),
    isInsideApp: asFlag(event.isInsideApp),
    isZoomMeeting: asFlag(event.isZoomMeeting),
    link: asText(event.link),
  };
}

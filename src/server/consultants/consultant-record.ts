import {
  asFlag,
  asList,
  asLocalText,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
  readAll,
} from '@/server/app-types';

/** An entry of one of the server's lists: a type, a language, a symptom. `id` repeats `_id`. */
export type NamedRecord = { _id: string; id: string; name: LocalText };

export type Badge = { name: LocalText; background_color: string; font_color: string };

/** The nearest free slot. */
export type NearestIdleTime = {
  /** "DD/MM/YYYY" */
  date: string;
  /** `from` is one of three: minutes after midnight UTC, "hh:mm A", or milliseconds since 1970. */
  time: { from: number | string } | null;
};

const flags = [
  'allowOnlyOldPatientsBooking',
  'canHavePackageAppointments',
  'canOffer50PercentDiscount',
  'isFav',
  'isHalvioBusinessOnly',
  'isHalvioPlus',
  'isScheduleV3',
  'licensedBySCFHS',
  /** The patient wants to be told when this consultant has time again. */
  'subscribed',
] as const;

const numbers = [
  /** Price of 60 minutes. */
  'cost',
  /** Years. */
  'experience',
  'favCount',
  'rating',
  'totalRates',
  'fiveStarsCount',
  'fourStarsCount',
  'threeStarsCount',
  'twoStarsCount',
  'oneStarsCount',
] as const;

const texts = [
  'gender',
  /** File name of the film in which the consultants introduce themselves. */
  'infoVideo',
  /** File name under the server's assets. */
  'infoVideoImage',
  'infoVideoImageBlurHash',
  /** File name under the server's assets. */
  'profile_image',
  'profile_image_hash',
  /** "FIXED" has one week that repeats, so its schedule is asked for without dates. */
  'scheduleType',
  /** "Psychological" or "Family Consultant". */
  'speciality',
  /** Speed of reply: "green", "orange" or another. */
  'status',
] as const;

/**
 * A consultant, whichever request gave the record. Every field is there, and other fields of the server are
 * kept. Names that the server has in only one language stand for both; draw them with `localText`.
 */
export type ConsultantRecord = Record<(typeof flags)[number], boolean> &
  Record<(typeof numbers)[number], number> &
  Record<(typeof texts)[number], string> & {
    /** Price of 60 minutes for a company's employee; 0 is free. Missing where they pay what others pay. */
    employeeCost: number | undefined;
    _id: string;
    /** The same as `_id`. Some lists give only one of the two. */
    id: string;
    /** In the language of the request. What is shown is `nameV2`. */
    name: string;
    nameV2: LocalText;
    /** In the language of the request. What is shown is `aboutMeV2`. */
    about_me: string;
    aboutMeV2: LocalText;
    /** "doctor", "specialist" … */
    type: string;
    typeId: NamedRecord;
    subTypeId: NamedRecord & { description: LocalText };
    subcategory: NamedRecord[];
    acceptedAge: NamedRecord[];
    acceptedLanguage: NamedRecord[];
    acceptedMethod: (NamedRecord & { tag: string })[];
    acceptedDuration: SessionDuration[];
    badge: Badge[];
    nearestIdleTime: NearestIdleTime | null;
    /** Missing where the server doesn’t know in which countries the consultant may work. */
    workCountries: string[] | undefined;
  };

/** A length of session. */
export type SessionDuration = {
  _id: string;
  id: string;
  /** Minutes. */
  duration: number;
};

/** Most lists name a record's id `_id`, some `id`. */
export function readIds(record: Fields) {
  const id = asText(record._id) || asText(record.id);
  return { _id: id, id: asText(record.id) || id };
}

/** A record with a name; some replies hold only the name. */
export function readNamed(value: unknown): NamedRecord {
  const record = asRecord(value);
  const name = asLocalText(typeof value === 'string' ? value : record.name);
  return { ...record, ...readIds(record), name };
}

export const readNames = (body: unknown) => asList(body, readNamed);

export function readDuration(value: unknown): SessionDuration {
  const record = asRecord(value);
  return { ...record, ...readIds(record), duration: asNumber(record.duration) };
}

function readBadge(value: unknown): Badge {
  const record = asRecord(value);
  return {
    name: asLocalText(record.name),
    background_color: asText(record.background_color),
    font_color: asText(record.font_color),
  };
}

function readNearestIdleTime(value: unknown): NearestIdleTime | null {
  const { date, time } = asRecord(value);
  if (!date) return null;
  const { from } = asRecord(time);
  const isTime = typeof from === 'number' || typeof from === 'string';
  return { date: asText(date), time: isTime ? { from } : null };
}

const either = (first: LocalText, second: LocalText): LocalText => (first.ar ? first : second);

/** Reads a consultant out of any reply. Reading a record twice changes nothing. */
export function readConsultant(value: unknown): ConsultantRecord {
  const record = asRecord(value);
  const nameV2 = either(asLocalText(record.nameV2), asLocalText(record.name));
  const aboutMeV2 = either(asLocalText(record.aboutMeV2), asLocalText(record.about_me));
  // Most lists have a word under `type`. The company lists have the type's record there, and may add its id.
  const typeId = readNamed(asRecord(record.type).name ? record.type : record.typeId);
  const subType = asRecord(record.subTypeId);
  return {
    ...record,
    ...readIds(record),
    ...readAll(flags, record, asFlag),
    ...readAll(numbers, record, asNumber),
    employeeCost: Number.isNaN(asNumber(record.employeeCost, NaN))
      ? undefined
      : asNumber(record.employeeCost),
    ...readAll(texts, record, asText),
    name: asText(record.name) || nameV2.ar,
    nameV2,
    about_me: asText(record.about_me) || aboutMeV2.ar,
    aboutMeV2,
    type: asText(record.type),
    typeId,
    subTypeId: { ...readNamed(record.subTypeId), description: asLocalText(subType.description) },
    subcategory: asList(record.subcategory, readNamed),
    acceptedAge: asList(record.acceptedAge, readNamed),
    acceptedLanguage: asList(record.acceptedLanguage, readNamed),
    acceptedMethod: asList(record.acceptedMethod, (method) => ({
      ...readNamed(method),
      tag: asText(asRecord(method).tag),
    })),
    acceptedDuration: asList(record.acceptedDuration, readDuration),
    badge: asList(record.badge, readBadge),
    nearestIdleTime: readNearestIdleTime(record.nearestIdleTime),
    workCountries: Array.isArray(record.workCountries)
      ? record.workCountries.map((country) => asText(country))
      : undefined,
  };
}

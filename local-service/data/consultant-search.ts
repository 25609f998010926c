/*
 * Finds the consultants that match the parameters of a search, and sorts them on request.
 * findConsultants picks the entries of TESTS whose parameter is filled in, and a consultant has to
 * pass all of them. A test may also read neighbouring parameters through ask, such as the end of a
 * period. Questions about free time meet in isFree, which looks for a first slot. Numbers and
 * dates that can't be read go to fail with status 400.
 */
import { fail } from '../answers';
import type { Data } from '../records';
import consultantsData, { type Consultant } from './consultants';
import matching from './matching';
import { BOOKABLE, slotsBetween } from './schedules';
import { DOCTOR, types } from './specialities';

type Ask = { query: URLSearchParams; data: Data };
type Test = (consultant: Consultant, value: string, ask: Ask) => boolean;

const MINUTE = 60_000;

/**
 * Compares whole entries without trimming them: the list "a,b" matches "b" but not "ab". An
 * undefined value matches nothing.
 */
const isOneOf = (list: string, ...values: (string | undefined)[]) =>
  list.split(',').some((wanted) => values.includes(wanted));
const treats = ({ subcategory }: Consultant, list: string) =>
  isOneOf(list, ...subcategory.map(({ _id }) => _id));

function number(value: string) {
  const result = Number(value);
  return Number.isFinite(result) ? result : fail(400, { error: `"${value}" is not a number` });
}

/** Arabic is written with or without marks, and some letters have several forms. */
const plain = (words: string) =>
  words
    .toLowerCase()
    .replace(/[\u064b-\u0652ـ.]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
    .replace(/\s+/g, ' ')
    .trim();

/** People search for names, and for what they suffer from. */
const matches: Test = ({ nameV2, typeId, subcategory }, words) => {
  // Names, topics and type form one string in both languages. The query goes through plain() as
  // well, so part of a word is enough, and "امل" also finds "أمل".
  const texts = [
    nameV2,
    ...subcategory.map(({ name }) => name),
    types.find(({ _id }) => _id === typeId)!.name,
  ];
  return plain(texts.flatMap(({ ar, en }) => [ar, en]).join(' ')).includes(plain(words));
};

/**
 * One and the same clinic must be in the list, admit the consultant's type and share a subcategory
 * with the consultant.
 */
const isInClinic =
  (kind: 'mainClinics' | 'subClinics'): Test =>
  (consultant, list, { data }) =>
    data(matching)[kind].some(
      ({ _id, subCategories, consultantTypeIds }) =>
        isOneOf(list, _id) &&
        consultantTypeIds.includes(consultant.typeId) &&
        treats(consultant, subCategories.join(',')),
    );

/** Whether a session could begin between two moments. */
function isFree(
  { _id, isFullyBooked, acceptedDuration }: Consultant,
  from: number,
  to: number | undefined,
  { query, data }: Ask,
) {
  if (isFullyBooked) return false;
  const now = Date.now();
  const minutes = number(query.get('idleDuration') ?? String(acceptedDuration[0]!.duration));
  // Keeps the period between now and the end of the bookable time; without an end, Infinity gives
  // way to that limit. Below, one step of the iterator is enough, as any slot will do.
  const time: [number, number] = [Math.max(from, now), Math.min(to ?? Infinity, now + BOOKABLE)];
  return !slotsBetween(_id, time, minutes, data(consultantsData).booked).next().done;
}

/**
 * A day without a time counts from midnight UTC, so minute 600 means 10:00 UTC.
 */
const moment = (day: string, minute: string | null) => {
  const start = Date.parse(day);
  return Number.isNaN(start)
    ? fail(400, { error: `"${day}" is not a date` })
    : start + number(minute ?? '0') * MINUTE;
};

const isFreeOnDay: Test = (consultant, date, ask) => {
  const { query } = ask;
  if (query.has('slot')) {
    const at = moment(date, query.get('slot'));
    // The period is one millisecond long, to ask about a session that begins at this very minute.
    return isFree(consultant, at, at + 1, ask);
  }
  // 1440 minutes are a whole day, so by default the period ends at the next midnight. With
  // endSlotDate it can run on: startSlot 1320 and endSlot 120 on the following day mean 22:00 to
  // 02:00.
  const to = moment(query.get('endSlotDate') ?? date, query.get('endSlot') ?? '1440');
  return isFree(consultant, moment(date, query.get('startSlot')), to, ask);
};

const flag =
  (
    name: 'canOffer50PercentDiscount' | 'isHalvioPlus' | 'canShareCallLink' | 'canHavePackageAppointments',
  ): Test =>
  (consultant) =>
    consultant[name];

/** What each parameter of a search demands of a consultant. Some only change the reply, and are missing. */
const TESTS: Record<string, Test> = {
  // Any value other than "doctor" asks for the consultants who are not doctors.
  type: ({ typeId }, value) => (value === 'doctor') === (typeId === DOCTOR),
  types: ({ typeId }, list) => isOneOf(list, typeId),
  subTypeId: ({ subType }, id) => subType._id === id,
  subTypes: ({ subType }, list) => isOneOf(list, subType._id),
  speciality: ({ speciality }, value) => speciality === value,
  gender: ({ gender }, value) => gender === value,
  acceptedLanguage: ({ acceptedLanguage }, list) => isOneOf(list, ...acceptedLanguage.map(({ _id }) => _id)),
  acceptedDuration: ({ acceptedDuration }, minutes) =>
    acceptedDuration.some(({ duration }) => duration === number(minutes)),
  subcategory: treats,
  subcategories: treats,
  mainClinics: isInClinic('mainClinics'),
  subClinics: isInClinic('subClinics'),
  businessType: ({ businessType }, list) => isOneOf(list, businessType),
  text: matches,
  name: matches,
  min_cost: ({ cost }, value) => cost >= number(value),
  max_cost: ({ cost }, value) => cost <= number(value),
  isEmployee: ({ employeeCost }) => employeeCost !== undefined,
  // Without a price for employees, the usual cost is compared.
  minEmployeeCost: ({ cost, employeeCost = cost }, value) => employeeCost >= number(value),
  maxEmployeeCost: ({ cost, employeeCost = cost }, value) => employeeCost <= number(value),
  minExperience: ({ experience }, value) => experience >= number(value),
  maxExperience: ({ experience }, value) => experience <= number(value),
  // Only adult=false asks for more, namely that the consultant accepts more than one age group.
  coversInsurance: ({ coversInsurance, acceptedAge }, _value, { query }) =>
    coversInsurance && (query.get('adult') !== 'false' || acceptedAge.length > 1),
  canOffer50PercentDiscount: flag('canOffer50PercentDiscount'),
  /** The service's promotions are its half-price offers. */
  promotion: flag('canOffer50PercentDiscount'),
  isHalvioPlus: flag('isHalvioPlus'),
  canShareCallLink: flag('canShareCallLink'),
  canHavePackageAppointments: flag('canHavePackageAppointments'),
  halvioBusiness: ({ worksWithCompanies }) => worksWithCompanies,
  removeConsultantsWithNoNearestIdleTime: (consultant, _value, ask) =>
    isFree(consultant, Date.now(), undefined, ask),
  date: isFreeOnDay,
  nearestIdleTimeSpecificDate: (consultant, date, ask) => {
    const at = moment(date, ask.query.get('nearestIdleTimeSpecificSlot'));
    return isFree(consultant, at, at + 1, ask);
  },
  // Both ends are numbers in milliseconds, unlike date, which is text for Date.parse.
  nearestIdleStartDate: (consultant, from, ask) => {
    const to = ask.query.get('nearestIdleEndDate');
    return isFree(consultant, number(from), to ? number(to) : undefined, ask);
  },
};

const ORDERS: Record<string, (consultant: Consultant) => number> = {
  sortByCost: ({ cost }) => cost,
  // Dividing by 1 when there are no reviews gives 0; 0 / 0 would be NaN, which can't be sorted.
  sortByRate: ({ reviews }) => reviews.reduce((sum, { rate }) => sum + rate, 0) / (reviews.length || 1),
  sortByFavCount: ({ favourites }) => favourites,
};

/** The consultants who match a search, in its order. */
export function findConsultants(data: Data, query: URLSearchParams): Consultant[] {
  // A parameter that is present but empty sets no demand.
  const asked = Object.entries(TESTS).filter(([name]) => query.get(name));
  const ask = { query, data };
  // Consultants with a businessType stay out unless the query has halvioBusiness, even if it asks
  // for their businessType.
  const found = data(consultantsData)
    .consultants.filter(({ businessType }) => !businessType || query.has('halvioBusiness'))
    .filter((consultant) => asked.every(([name, test]) => test(consultant, query.get(name)!, ask)));

  // If several orders are asked for, the first in ORDERS wins, wherever it stands in the query.
  const order = Object.keys(ORDERS).find((name) => query.get(name));
  if (!order) return found;
  const value = ORDERS[order]!;
  // Anything but "ASC" sorts downwards. Consultants with equal values keep the order of the
  // records, as the sort is stable.
  const direction = query.get(order) === 'ASC' ? 1 : -1;
  return found.toSorted((a, b) => direction * (value(a) - value(b)));
}

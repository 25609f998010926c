import { picture } from '../pictures/picture';
import { type Data, type Text } from '../records';
import consultantsData, { type Consultant } from './consultants';
import favouritesData, { isMarked } from './favourites';
import { BOOKABLE, slotsBetween, startOfDay } from './schedules';
import type { Reader } from './server';
import { DOCTOR, types } from './specialities';

const MINUTE = 60_000;
const two = (number: number) => String(number).padStart(2, '0');

/** The next free slot in the form of the records: the day and minute in UTC. */
function nearestIdleTime(data: Data, { _id, isFullyBooked, acceptedDuration }: Consultant) {
  if (isFullyBooked) return null;
  const { booked } = data(consultantsData);
  const now = Date.now();
  const minutes = acceptedDuration[0]!.duration;
  for (const { start } of slotsBetween(_id, [now, now + BOOKABLE], minutes, booked)) {
    const day = new Date(start);
    return {
      date: `${two(day.getUTCDate())}/${two(day.getUTCMonth() + 1)}/${day.getUTCFullYear()}`,
      time: { from: (start - startOfDay(start)) / MINUTE },
    };
  }
  return null;
}

function typeOf({ typeId, gender }: Consultant) {
  const type = types.find(({ _id }) => _id === typeId)!;
  return { _id: typeId, name: { ...type.name, ...(gender === 'female' && { ar: type.forWoman }) } };
}

/** The picture in the form of the records: its file and its blurred preview. */
export function pictureOf({ portrait }: Consultant) {
  const { file, blurHash } = portrait();
  return { profile_image: file, profile_image_hash: blurHash };
}

/** Records have the film's file and a picture for it. The rest of the address is a setting of the app. */
function filmOf({ film, gender }: Consultant) {
  if (!film) return {};
  const { file, blurHash } = picture('cover', `hello${gender}`);
  return { infoVideo: film, infoVideoImage: file, infoVideoImageBlurHash: blurHash };
}

/** The average number of stars. Only the record of a single consultant has it. */
export function ratingOf({ reviews }: Consultant) {
  const sum = reviews.reduce((total, { rate }) => total + rate, 0);
  return reviews.length ? Math.round((sum / reviews.length) * 10) / 10 : 0;
}

function ratings({ reviews }: Consultant) {
  const count = (stars: number) => reviews.filter(({ rate }) => rate === stars).length;
  return {
    totalRates: reviews.length,
    fiveStarsCount: count(5),
    fourStarsCount: count(4),
    threeStarsCount: count(3),
    twoStarsCount: count(2),
    oneStarsCount: count(1),
  };
}

const PLAIN = [
  '_id',
  'gender',
  'nameV2',
  'speciality',
  'experience',
  'aboutMeV2',
  'cost',
  'employeeCost',
  'acceptedDuration',
  'status',
  'scheduleType',
  'licensedBySCFHS',
  'allowOnlyOldPatientsBooking',
  'canHavePackageAppointments',
  'canOffer50PercentDiscount',
  'isHalvioPlus',
  'businessType',
] as const;

/**
 * A consultant as the app's requests give one. Every domain that lists consultants uses it:
 *
 *   const show = consultantView(data, request);
 *   return page(consultants.map(show), query);   // or map the page only
 */
export const consultantView =
  (data: Data, { language, visitor }: Reader) =>
  (consultant: Consultant) => {
    const { _id, nameV2, aboutMeV2, subType, typeId } = consultant;
    const { reminders } = data(consultantsData);
    const plain = Object.fromEntries(PLAIN.map((name) => [name, consultant[name]]));
    const named = (items: { _id: string; name: Text }[]) =>
      items.map(({ _id: id, name }) => ({ _id: id, id, name: name[language] }));
    const type = typeOf(consultant);
    const isFav = isMarked(data(favouritesData), visitor, 'consultant', _id);
    return {
      ...(plain as Pick<Consultant, (typeof PLAIN)[number]>),
      ...pictureOf(consultant),
      ...ratings(consultant),
      ...filmOf(consultant),
      id: _id,
      name: nameV2[language],
      about_me: aboutMeV2[language],
      type: typeId === DOCTOR ? 'doctor' : 'specialist',
      typeId: { _id: type._id, name: type.name[language] },
      subTypeId: {
        _id: subType._id,
        name: subType.name[language],
        description: subType.description?.[language],
      },
      subcategory: named(consultant.subcategory),
      acceptedAge: named(consultant.acceptedAge),
      acceptedLanguage: named(consultant.acceptedLanguage),
      acceptedMethod: consultant.acceptedMethod.map((method) => ({ ...method, name: method.name[language] })),
      badge: consultant.badge.map((badge) => ({ ...badge, name: badge.name[language] })),
      nearestIdleTime: nearestIdleTime(data, consultant),
      isScheduleV3: true,
      isHalvioBusinessOnly: Boolean(consultant.businessType),
      workCountries: ['SA'],
      isFav,
      favCount: consultant.favourites + (isFav ? 1 : 0),
      subscribed: Boolean(visitor && reminders.get(_id)?.has(visitor.id)),
    };
  };

/** How the company lists give the same: the type as a record, and nothing that says which form the times have. */
export const companyConsultantView = (data: Data, reader: Reader) => (consultant: Consultant) => {
  const { isScheduleV3: _form, typeId: _type, ...view } = consultantView(data, reader)(consultant);
  return { ...view, type: typeOf(consultant) };
};

/*
 * Makes up the consultants of the local service, along with the booked sessions, reminders and
 * packages that the same data set holds. `person` builds one consultant from an index: id and type
 * follow from the index, while gender, price, experience and many flags are drawn from `choices`,
 * keyed by that id. `coach` starts from such a person and replaces a few fields. The exported data
 * set first gets the shared `matching` vocabulary, then runs both functions over their ranges of
 * indexes.
 */
import { choices } from '../pictures/chance';
import { picture } from '../pictures/picture';
import { defineData, idOf, text, type Data } from '../records';
import { FAMILIES, MEN, WOMEN } from './consultant-names';
import { aboutText } from './consultant-texts';
import matching from './matching';
import { reviewsOf } from './reviews';
import { type Booked, isMonthOver } from './schedules';
import { DOCTOR, FAMILY_COUNSELLOR, PSYCHOLOGIST, PSYCHOTHERAPIST, SOCIAL_WORKER } from './specialities';

/** `CONSULTANTS=500 npm run dev` shows how the lists work with that many. */
const COUNT = Number(process.env.CONSULTANTS) || 120;

/**
 * `person` goes through this list by index modulo its length, so a type that stands here twice is
 * twice as common. Of 120 consultants, 30 are doctors and 15 are social workers.
 */
const TYPES = [
  DOCTOR,
  PSYCHOLOGIST,
  FAMILY_COUNSELLOR,
  PSYCHOTHERAPIST,
  SOCIAL_WORKER,
  PSYCHOLOGIST,
  DOCTOR,
  PSYCHOTHERAPIST,
];

/** Prices of an hour. */
const PRICES: Record<string, [low: number, high: number]> = {
  [DOCTOR]: [400, 800],
  [PSYCHOLOGIST]: [260, 520],
  [PSYCHOTHERAPIST]: [280, 560],
  [FAMILY_COUNSELLOR]: [240, 480],
  [SOCIAL_WORKER]: [180, 360],
};

/**
 * `person` picks these by position: 1 for somebody without reviews, otherwise 2 above twelve years
 * of experience and 0 up to twelve. Changing the order would hand out the wrong labels.
 */
const BADGES = [
  { name: text('الأكثر طلبًا', 'In demand'), background_color: '#FFF4E5', font_color: '#B76E00' },
  { name: text('انضم حديثًا', 'New here'), background_color: '#E9EDFE', font_color: '#3652C5' },
  { name: text('خبرة طويلة', 'Long experience'), background_color: '#E7F6F2', font_color: '#0A7D64' },
];

/**
 * Rounds to the nearest multiple of `step`: 437 with a step of 10 becomes 440.
 */
const between = (value: number, step: number) => Math.round(value / step) * step;

function person(at: number, vocabulary: ReturnType<typeof matching>) {
  const _id = idOf('consultant', at);
  // The drawn `between` is renamed to `number`, because the rounding helper of the same name is
  // still needed below.
  const { oneOf, between: number, isTrue } = choices(`consultant ${_id}`);
  // Draws once per item, so the result keeps the order of the list and can be empty.
  const some = <Item>(items: Item[], share: number) => items.filter(() => isTrue(share));

  const typeId = TYPES[at % TYPES.length]!;
  const isWoman = isTrue(0.55);
  // The length of WOMEN limits the index for both lists, so MEN needs at least as many names.
  const given = (isWoman ? WOMEN : MEN)[(at * 7) % WOMEN.length]!;
  // The quotient moves the family name on by one after each round of given names. If both lists
  // had the same length, indexes 0 and WOMEN.length would otherwise produce the same pair.
  const family = FAMILIES[(at * 7 + Math.floor(at / WOMEN.length)) % FAMILIES.length]!;
  const title = typeId === DOCTOR || isTrue(0.15) ? text('د. ', 'Dr. ') : text('أ. ', '');
  const nameV2 = text(`${title.ar}${given.ar} ${family.ar}`, `${title.en}${given.en} ${family.en}`);

  // There must be at least one sub-type for each entry in TYPES, or there is nothing to draw from.
  const subType = oneOf(vocabulary.subTypes.filter((candidate) => candidate.typeId === typeId));
  const known = vocabulary.subCategories.filter(({ field }) => subType.fields.includes(field));
  // Starts at a drawn place and wraps around, so that consultants of one sub-type differ in their
  // topics. With ten known topics, a start of 8 and `at` 1, five are taken: 8, 9, 0, 1 and 2. If
  // fewer are known than wanted, all of them are used.
  const first = Math.floor(number(0, known.length));
  const subcategory = [...known.slice(first), ...known.slice(0, first)].slice(0, 4 + (at % 3));

  const [low, high] = PRICES[typeId]!;
  // The limits in PRICES are multiples of ten, so rounding can't push a price outside its range.
  // The price for employees is rounded too: 430 gives 258, then 260.
  const cost = between(number(low, high), 10);
  const experience = Math.round(number(1, 22));
  const reviews = reviewsOf(_id);
  const treatsChildren = subType.fields.includes('children');
  // Kept in a variable because two fields depend on it: whoever offers half price is left out of
  // the draw for the plus flag.
  const halfPrice = isTrue(0.15);
  const [arabic, ...otherLanguages] = vocabulary.languages;
  // The first duration is set apart because it is offered only with a sub-type that covers 'body'.
  // In the same way, the first language goes to everybody and the others are drawn.
  const [short, ...lengths] = vocabulary.durations;

  return {
    _id,
    gender: isWoman ? ('female' as const) : ('male' as const),
    nameV2,
    typeId,
    subType,
    speciality:
      typeId === FAMILY_COUNSELLOR || typeId === SOCIAL_WORKER ? 'Family Consultant' : 'Psychological',
    subcategory,
    experience,
    aboutMeV2: aboutText({ _id, typeId, experience, subcategory }),
    cost,
    employeeCost: isTrue(0.6) ? between(cost * 0.6, 10) : undefined,
    /** Only drawn when somebody looks at it, since that takes a moment. */
    portrait: () => picture(isWoman ? 'woman' : 'man', at),
    acceptedAge: vocabulary.ages.filter(({ name }) => (name.en === 'Adults' ? true : treatsChildren)),
    acceptedLanguage: [arabic!, ...some(otherLanguages, 0.35)],
    acceptedMethod: vocabulary.methods.filter(({ tag }) => tag !== 'CHAT' || isTrue(0.6)),
    acceptedDuration: subType.fields.includes('body') ? [short!, ...lengths] : lengths,
    status: oneOf(['green', 'green', 'orange', 'red']),
    badge: reviews.length === 0 ? [BADGES[1]!] : isTrue(0.2) ? [BADGES[experience > 12 ? 2 : 0]!] : [],
    scheduleType: isTrue(0.2) || isMonthOver ? 'FIXED' : 'FLEXIBLE',
    /** Nobody can book them at the moment. */
    isFullyBooked: isTrue(0.05),
    licensedBySCFHS: typeId !== SOCIAL_WORKER || isTrue(0.5),
    allowOnlyOldPatientsBooking: isTrue(0.04),
    canHavePackageAppointments: isTrue(0.7),
    canOffer50PercentDiscount: halfPrice,
    isHalvioPlus: !halfPrice && isTrue(0.3),
    coversInsurance: typeId === DOCTOR && isTrue(0.8),
    canShareCallLink: typeId === FAMILY_COUNSELLOR || isTrue(0.2),
    offersFreeSession: isTrue(0.12),
    /** Companies book them for their people. */
    worksWithCompanies: isTrue(0.3),
    isOnline: isTrue(0.15),
    businessType: undefined as string | undefined,
    favourites: Math.round(number(0, 240)),
    /** A short film in which they introduce themselves. */
    film: isTrue(0.25) ? `hello-${_id}.mp4` : undefined,
    reviews,
  };
}

/**
 * Follows from what `person` returns. That is why `businessType` is cast there: a plain undefined
 * would not let `coach` put an id in its place.
 */
export type Consultant = ReturnType<typeof person>;

/** Coaches whom only companies offer. */
function coach(at: number, vocabulary: ReturnType<typeof matching>): Consultant {
  const { businessTypes, subCategories } = vocabulary;
  // Counting on from COUNT keeps the index, and with it the id, apart from those of the ordinary
  // consultants.
  const consultant = person(COUNT + at, vocabulary);
  // A window of four that moves on by one per coach: coach 0 gets topics 0 to 3, coach 1 gets 1 to
  // 4. Near the end of the list it gets shorter.
  const subcategory = subCategories.filter(({ field }) => field === 'growth').slice(at, at + 4);
  return {
    ...consultant,
    subcategory,
    aboutMeV2: aboutText({ ...consultant, subcategory }),
    businessType: businessTypes[at % businessTypes.length]!._id,
    worksWithCompanies: true,
    isOnline: false,
  };
}

export default defineData((data: Data) => {
  const vocabulary = data(matching);
  return {
    consultants: [
      ...Array.from({ length: COUNT }, (_, at) => person(at, vocabulary)),
      ...Array.from({ length: 8 }, (_, at) => coach(at, vocabulary)),
    ],
    /** Booked sessions, whose times are no longer free. */
    booked: [] as Booked[],
    /** For each consultant, the patients who want to hear when they have time again. */
    reminders: new Map<string, Set<string>>(),
    packages: [
      [2, 5],
      [4, 10],
      [6, 15],
      [8, 20],
    ].map(([numberOfAppointments, discount]) => ({
      id: idOf('package', numberOfAppointments),
      numberOfAppointments,
      discount,
      /** Added while a consultant's offer is valid. */
      additionalDiscount: 5,
    })),
  };
});

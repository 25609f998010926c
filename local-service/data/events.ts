/*
 * Sets up support groups, live events and recordings, and the subscriptions that some patients
 * have from the beginning. Drafts are sorted by kind, and `event` turns each into a full event
 * with hosts, times, members and opinions. Starts are reckoned from the moment the data is made,
 * so there is something running, something ahead and something past whenever the service begins.
 * `statusOf` compares those starts with the clock later on. Subscriptions find their event through
 * an id made from its English name.
 */
import { choices } from '../pictures/chance';
import { picture } from '../pictures/picture';
import { defineData, idOf, text, type Data, type Text } from '../records';
import { REVIEWERS } from './consultant-names';
import consultantsData, { type Consultant } from './consultants';
import { opinionsOf } from './opinions';
import { personId } from './people';
import { PATIENT_ID } from './server';

/**
 * All times here are in milliseconds, as `Date.now()` gives them.
 */
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

/**
 * `drafts` and `ABOUT` are records over these kinds, so a new kind doesn't compile until both have
 * an entry for it.
 */
type Kind = 'live' | 'recorded' | 'groupMonitoring';
/**
 * Leaving out `days` means that an event has no start, and a negative number puts it in the past.
 * Without `cost` it is free, and without `seats` it has no limit and no invented members.
 */
type Draft = {
  name: [ar: string, en: string];
  /** English name of the hosts' sub-category. */
  subject: string;
  /** Days from now. With 0 the event has begun a moment ago. */
  days?: number;
  cost?: number;
  oldCost?: number;
  seats?: [all: number, taken: number];
  /** Meets on a page outside the app. */
  isOutside?: true;
  /** Everybody can see the address of its meeting, although it costs something. */
  isLinkOpen?: true;
};

/**
 * The English name becomes the id, without the kind. It must therefore be unique across all three
 * lists, and a changed name must also be changed in the subscriptions at the end.
 */
const drafts: Record<Kind, Draft[]> = {
  groupMonitoring: [
    { name: ['نهدأ معًا', 'Calmer together'], subject: 'Anxiety', days: 0, cost: 60, seats: [12, 7] },
    {
      name: ['أمهات في الشهور الأولى', 'Mothers in the first months'],
      subject: 'Postnatal depression',
      days: 2,
      cost: 50,
      oldCost: 80,
      seats: [10, 6],
    },
    { name: ['بعد الفقد', 'After a loss'], subject: 'Grief and loss', days: 3, seats: [12, 4] },
    {
      name: ['طريق التعافي', 'The way to recovery'],
      subject: 'Recovery from addiction',
      days: 4,
      cost: 60,
      // One member more than there are seats.
      seats: [8, 9],
    },
    {
      name: ['آباء المراهقين', 'Parents of teenagers'],
      subject: 'Teenage years',
      days: 6,
      cost: 45,
      seats: [14, 9],
    },
    { name: ['العيش مع الوسواس', 'Living with OCD'], subject: 'OCD', days: 7, cost: 70, seats: [9, 8] },
    {
      name: ['بعد الانفصال', 'After a separation'],
      subject: 'Separation and divorce',
      days: 9,
      cost: 60,
      seats: [10, 3],
    },
    {
      name: ['أسر أطفال التوحد', 'Families of autistic children'],
      subject: 'Autism spectrum',
      days: 11,
      seats: [16, 5],
      isOutside: true,
    },
    {
      name: ['ضغوط العمل على الطاولة', 'Strain at work, on the table'],
      subject: 'Stress at work',
      days: 13,
      cost: 55,
      seats: [12, 2],
      isOutside: true,
      isLinkOpen: true,
    },
    {
      name: ['نتكلم رغم الخجل', 'Shy and still talking'],
      subject: 'Social anxiety',
      days: 15,
      cost: 40,
      seats: [10, 1],
    },
    {
      name: ['ليالٍ أهدأ', 'Quieter nights'],
      subject: 'Sleeplessness',
      days: -4,
      cost: 50,
      seats: [12, 10],
    },
  ],
  live: [
    {
      name: ['كيف نحدّث أطفالنا عن الخوف؟', 'How do we talk with children about fear?'],
      subject: 'Raising children',
      days: 5,
      isOutside: true,
    },
    {
      name: ['خمس عادات لنوم أهدأ', 'Five habits for quieter sleep'],
      subject: 'Better sleep',
      days: 8,
      cost: 35,
      oldCost: 50,
    },
    {
      name: ['إجازة بلا شعور بالذنب', 'A holiday without guilt'],
      subject: 'Balance of work and life',
      days: 12,
      cost: 35,
    },
    {
      name: ['حين يمرض أحد الوالدين', 'When a parent falls ill'],
      subject: 'Relations with parents',
      days: 19,
      isOutside: true,
    },
  ],
  recorded: [
    { name: ['فهم نوبات الهلع', 'Understanding panic attacks'], subject: 'Panic attacks', isOutside: true },
    {
      name: ['كيف نختلف ونبقى قريبين', 'Disagreeing and staying close'],
      subject: 'Conflicts in marriage',
      cost: 25,
    },
    { name: ['حدود لطيفة', 'Gentle boundaries'], subject: 'Setting boundaries', cost: 25, oldCost: 40 },
    { name: ['تركيز بين الإشعارات', 'Focus among notifications'], subject: 'ADHD', isOutside: true },
    { name: ['زيارتك الأولى لمختص', 'Your first visit to a specialist'], subject: 'Depression' },
  ],
};

/**
 * Shared by all events of a kind; the drafts have no description of their own.
 */
const ABOUT: Record<Kind, Text> = {
  groupMonitoring: text(
    'مساحة لعدد قليل من الناس يمرّون بما تمرّ به. يقود اللقاء مختص، ولك أن تستمع فقط.',
    'Room for a few people who go through what you go through. A specialist leads, and you may simply listen.',
  ),
  live: text(
    'حديث قصير مع مختص، ثم وقت كافٍ لأسئلتكم. يمكنك السؤال دون أن يظهر اسمك.',
    'A short talk by a specialist, then time for your questions. You can ask without showing your name.',
  ),
  recorded: text(
    'لقاء سابق تشاهده في الوقت الذي يناسبك، وتتوقف عنده متى أردت.',
    'An earlier meeting to watch when it suits you, and to stop whenever you like.',
  ),
};

const goals = [
  {
    title: text('ترى أنك لست وحدك', 'See that you are not alone'),
    description: text('تجارب تشبه تجربتك، دون أحكام.', 'Stories like yours, without judgement.'),
  },
  {
    title: text('تخرج بخطوة واحدة واضحة', 'Leave with one clear step'),
    description: text('تجرّبها حتى اللقاء القادم.', 'To try until the next meeting.'),
  },
];

export const eventFaq = [
  {
    title: text('هل يجب أن أتكلم؟', 'Do I have to speak?'),
    answer: text('لا. الاستماع مشاركة أيضًا.', 'No. Listening is taking part too.'),
  },
  {
    title: text('هل يُسجَّل اللقاء؟', 'Is the meeting recorded?'),
    answer: text(
      'مجموعات الدعم لا تُسجَّل أبدًا. اللقاءات العامة تُسجَّل بعد التنبيه.',
      'Support groups never are. Open meetings are, and we say so first.',
    ),
  },
];

/** A group has two specialists as hosts, an event one. */
const hostsOf = (subject: string, count: number, consultants: Consultant[]) =>
  consultants
    .filter(({ subcategory }) => subcategory.some(({ name }) => name.en === subject))
    .slice(0, count)
    .map(({ _id }) => _id);

/**
 * `at` is the place within the list of the event's own kind, so it starts again at 0 for each
 * kind.
 */
function event(eventType: Kind, draft: Draft, at: number, consultants: Consultant[]) {
  // `cost` has to stand before `isLinkOpen`, whose default reads it: the link of a free event is
  // open, that of a paid one is not. 'Strain at work, on the table' costs 55 and opens its link
  // explicitly.
  const { name, subject, days, cost = 0, oldCost, seats, isOutside = false, isLinkOpen = !cost } = draft;
  const _id = idOf('event', name[1]);
  const isGroup = eventType === 'groupMonitoring';
  // Read once, so that both possible starts are reckoned from the same moment.
  const now = Date.now();
  // Evening meetings begin at eight in Riyadh.
  const evening = Math.floor(now / DAY) * DAY + 17 * HOUR;
  // Rounds down to ten minutes and goes back ten more, which gives a start that looks planned. At
  // 14:37 this is 14:20. The event began between 10 and 20 minutes ago, so at least 70 of its 90
  // minutes are left.
  const begun = Math.floor(now / (10 * MINUTE)) * 10 * MINUTE - 10 * MINUTE;
  // `start` has three cases, and 0 must not be taken for missing: no `days` gives no start, 0
  // gives `begun`, and other numbers count evenings, so -4 is four evenings before today's.
  // Opinions exist for recordings and past events. Recordings need a test of their own, because
  // their missing `days` is read as 0 there. Certificates go to the live events at even places,
  // the first and the third.
  return {
    _id,
    eventType,
    titleV2: text(...name),
    descriptionV2: ABOUT[eventType],
    goals,
    /** Missing if the event can be watched at any time. */
    start: days === undefined ? undefined : days === 0 ? begun : evening + days * DAY,
    minutes: 90,
    cost,
    oldCost,
    certificate: eventType === 'live' && at % 2 === 0,
    hosts: hostsOf(subject, isGroup ? 2 : 1, consultants),
    numberOfSeats: seats?.[0],
    /** Members who aren't patients of this service. */
    members: Array.from({ length: seats?.[1] ?? 0 }, (_, place) => ({
      _id: idOf(`member ${_id}`, place),
      name: choices(`member ${_id} ${place}`).oneOf(REVIEWERS).ar,
    })),
    isInsideApp: isGroup && !isOutside,
    isLinkOpen,
    link: isOutside ? `https://example.com/meetings/${_id.slice(0, 8)}` : undefined,
    opinions: eventType === 'recorded' || (days ?? 0) < 0 ? opinionsOf(_id, 18) : [],
    // Drawn on request. The kind is part of the key because places repeat between the kinds.
    picture: () => picture('cover', `event${eventType}${at}`),
  };
}

/**
 * Follows from what `event` returns, including `start`, which may be undefined and has to be
 * checked before reckoning with it.
 */
export type Event = ReturnType<typeof event>;

/**
 * One patient's place in one event, both given as ids. `rate` and `survey` are missing at first.
 */
export type EventSubscription = {
  _id: string;
  patient: string;
  event: string;
  createdAt: string;
  rate?: number;
  /** The answers to the questions after the event. */
  survey?: Record<string, unknown>;
};

/**
 * The start belongs to the event and the end doesn't. For 20:00 and 90 minutes, 19:59 is PENDING,
 * 20:00 is STARTED and 21:30 is ENDED. A recording has no start and counts as ENDED at any time.
 * `now` can be passed in to ask about another moment.
 */
export function statusOf({ start, minutes }: Event, now = Date.now()) {
  if (start === undefined || now >= start + minutes * MINUTE) return 'ENDED';
  return now < start ? 'PENDING' : 'STARTED';
}

export default defineData((data: Data) => {
  // The hosts are chosen from this list, so it has to be there before the first event is made.
  const { consultants } = data(consultantsData);
  // Groups come first, then live events, then recordings, each in the order of its drafts.
  const events = (['groupMonitoring', 'live', 'recorded'] as const).flatMap((kind) =>
    drafts[kind].map((draft, at) => event(kind, draft, at, consultants)),
  );
  // Makes one subscription per English name. The name is turned into an id without looking for the
  // event, so a misspelt one would point to nothing. For other patients, their id is part of the
  // subscription's id; otherwise place 0 would give the same id for everybody. The first was made
  // five days ago and each further one a day earlier, so 'Quieter nights', four days ago, was
  // joined before it took place.
  const joined = (patient: string, ...names: string[]) =>
    names.map((name, at): EventSubscription => ({
      _id: idOf('event subscription', patient === PATIENT_ID ? at : `${at} ${patient}`),
      patient,
      event: idOf('event', name),
      createdAt: new Date(Date.now() - (at + 5) * DAY).toISOString(),
    }));
  return {
    events,
    subscriptions: [
      ...joined(
        PATIENT_ID,
        'Calmer together',
        'Quieter nights',
        'Five habits for quieter sleep',
        'Gentle boundaries',
      ),
      // This patient has no running session, so the home shows them the group that is meeting.
      ...joined(personId('formerMember'), 'Calmer together'),
      ...joined(personId('friend'), 'Calmer together', 'Mothers in the first months', 'Quieter nights'),
    ],
  };
});

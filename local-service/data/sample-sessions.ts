/*
 * Turns short drafts into the appointments that patients start with. Drafts are grouped by person
 * and keyed by a session name, then flattened into one numbered list, where each becomes a full
 * record with defaults for what it leaves out. Times are relative to the moment of the call, so
 * the same drafts fit whatever day it runs. The id of a record comes from the session name alone,
 * so a name must be unique across all people, and the position in the list sets `uniqueID`.
 */
import { idOf, text, type Data } from '../records';
import type { Appointment } from './appointments';
import { COUSIN_ID, SON_ID } from './business';
import consultantsData, { type Consultant } from './consultants';
import matching from './matching';
import { personId, type PersonName } from './people';
import { priceOf } from './prices';
import { slotsBetween, startOfDay } from './schedules';
import { DOCTOR, FAMILY_COUNSELLOR, PSYCHOLOGIST } from './specialities';

/**
 * Moments are in milliseconds but durations in minutes, so a duration is multiplied by this before
 * it is added to or taken from a start.
 */
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Riyadh's midnight comes three hours before that of UTC. */
const RIYADH = 3 * HOUR;

/**
 * Fields that aren't known here are allowed too: `appointment` moves them into `more`. A draft
 * without `with` belongs to no consultant and costs nothing, and one without `start` has no time
 * yet.
 */
type Draft = Partial<Omit<Appointment, '_id' | 'consultant' | 'start' | 'more'>> & {
  with?: Consultant;
  start?: number;
  [field: string]: unknown;
};

/**
 * Several drafts share this one value and it is passed on as it is, so changing it in place would
 * change each of their sessions.
 */
const BREATHE = text(
  'خصّصي عشر دقائق كل مساء لتمرين التنفس الذي تدرّبنا عليه، واكتبي في الدفتر ما يشغلك قبل النوم.\nنراجعه معًا في الجلسة القادمة.',
  'Take ten minutes every evening for the breathing exercise that we practised, and write down what is on your mind before you sleep.\nWe will look at it together next time.',
);
const TALK = text(
  'اتفقا على ساعة واحدة في الأسبوع للحديث بلا هواتف، وابدآ بما سار جيدًا.',
  'Agree on one hour a week to talk without phones, and begin with what went well.',
);

function samplesOf(data: Data): Partial<Record<PersonName, Record<string, Draft>>> {
  const { consultants } = data(consultantsData);
  const { durations } = data(matching);
  // Read once, so that the drafts agree on what is past and what is to come even if the clock
  // passes midnight meanwhile.
  const now = Date.now();

  const free = consultants.filter(({ isFullyBooked, businessType }) => !isFullyBooked && !businessType);
  // Takes the first match in list order. Without a match the test is dropped and the first free
  // consultant serves, so two roles may then share one person. At least one consultant has to be
  // free, because `next` reads the id.
  const known = (test: (consultant: Consultant) => boolean) => free.find(test) ?? free[0]!;
  const therapist = known(({ typeId, gender }) => typeId === PSYCHOLOGIST && gender === 'female');
  const doctor = known(({ typeId, coversInsurance }) => typeId === DOCTOR && coversInsurance);
  const counsellor = known(({ typeId }) => typeId === FAMILY_COUNSELLOR);
  // This test and the two below read the ids of consultants picked above, so those must be chosen
  // first.
  const forChildren = known(({ acceptedAge, _id }) => acceptedAge.length > 1 && _id !== doctor._id);
  const other = known(({ typeId, _id }) => typeId === PSYCHOLOGIST && _id !== therapist._id);
  const forMembers = known(({ isHalvioPlus, _id }) => isHalvioPlus && _id !== therapist._id);

  /** Just before the first free slot of a day, so that nobody else is offered this time. */
  function next(consultant: Consultant, days: number, minutes: number) {
    // Midnight in UTC, which is three in the morning in Riyadh.
    const from = startOfDay(now) + days * DAY;
    // The generator works day by day and is asked for one value only, so later days aren't
    // computed once a slot turns up. The empty list means that no booked session is taken into
    // account.
    const slot = slotsBetween(consultant._id, [from, from + 21 * DAY], 30, []).next().value;
    // With a first slot at 13:00 UTC, a session of 45 minutes starts at 12:15 and ends as the slot
    // begins. If 21 days bring no slot, 15:00 UTC takes its place, and the session starts at
    // 14:15.
    const start = (slot?.start ?? from + 15 * HOUR) - minutes * MINUTE;
    return { with: consultant, start, duration: minutes };
  }
  /** `hour` is the hour in Riyadh. */
  const past = (consultant: Consultant, days: number, hour: number, minutes: number) => ({
    with: consultant,
    start: startOfDay(now) + hour * HOUR - RIYADH - days * DAY,
    duration: minutes,
    durationPercentage: 96,
  });
  const insured = { coveredByInsurance: true, isInsuranceFollowUp: false };
  // Sets the rating and the mark of a finished survey together. A draft that needs a rating
  // without the survey has to write `rate` itself.
  const stars = (rate: number, details = '') => ({ rate: { rate, details }, surveyRate: true });

  /** In three hours, or sooner if the day in Riyadh ends before that. */
  function laterToday(minutes: number) {
    // Shifting to Riyadh's clock before rounding down finds the right day there. At 22:00 UTC it
    // is already 01:00 of the next day in Riyadh, so the midnight meant is 23 hours away, not two.
    const midnight = startOfDay(now + RIYADH) + DAY - RIYADH;
    // The lower bound wins over midnight. For 45 minutes, 22:00 in Riyadh gives 23:15, which ends
    // on time; 23:30 gives 23:45, which runs into the next day.
    const start = Math.max(now + 15 * MINUTE, Math.min(now + 3 * HOUR, midnight - minutes * MINUTE));
    // Rounded up, never down, so the start can't fall below that bound: 13:02 becomes 13:05.
    return Math.ceil(start / (5 * MINUTE)) * 5 * MINUTE;
  }

  // Spreads come first, so that fields after them win: 'cut short' replaces the 96 percent of
  // `past` with 20. 'now running' began five to ten minutes ago: at 10:07 it started at 10:00.
  // 'last one' is at 20:00 in Riyadh, which is 17:00 UTC, and uses today only from 18:00 UTC on,
  // when its 45 minutes are over; before that it uses yesterday.
  const running: Record<string, Draft> = {
    'now running': {
      with: therapist,
      start: Math.floor(now / (5 * MINUTE)) * 5 * MINUTE - 5 * MINUTE,
      duration: 60,
      acceptedMethods: ['VIDEO'],
    },
    'next in the package': { ...next(therapist, 3, 45), isPackage: true },
    'in person': { ...next(counsellor, 2, 60), isInPersonSession: true },
    'for the son': { ...next(forChildren, 5, 45), familyMember: SON_ID },
    'waiting for the insurer': {
      ...next(doctor, 6, 30),
      ...insured,
      insurancePreAuthRequestStatus: 'pending',
    },
    'follow-up without a time': {
      with: doctor,
      duration: 30,
      coveredByInsurance: true,
      isInsuranceFollowUp: true,
      appointment_status: 'un-paid',
      insuranceRequestItem: {
        _id: idOf('insurance request', 'follow-up'),
        medicalService: {
          durationId: durations.find(({ duration }) => duration === 30),
          patientShare: 57.5,
          taxPercent: 15,
        },
      },
    },

    'last one': {
      ...past(therapist, now < startOfDay(now) + 18 * HOUR ? 1 : 0, 20, 45),
      isPackage: true,
      recommendation: BREATHE,
      goldenWarranty: true,
    },
    'with medicine': {
      ...past(doctor, 6, 18, 30),
      ...insured,
      insurancePreAuthRequestStatus: 'approved',
      medicinePrescription: idOf('prescription', 'with medicine'),
      ...stars(5),
    },
    'refused by the insurer': {
      ...past(doctor, 9, 17, 30),
      ...insured,
      outcome: 'expired',
      insurancePreAuthRequestStatus: 'rejected',
      insurancePreAuthRequestRejectionReason: 'الخدمة غير مشمولة في الوثيقة',
    },
    'with the husband': {
      ...past(counsellor, 12, 20, 60),
      tag: 'COUPLE_THERAPY',
      recommendation: TALK,
      ...stars(4, 'كانت هادئة ومنصفة لنا نحن الاثنين.'),
    },
    moved: { ...past(other, 16, 16, 45), outcome: 'transferred' },
    'to follow up': { ...past(therapist, 17, 19, 45), isPackage: true, isFollowUp: true, ...stars(5) },
    'called off': { ...past(therapist, 20, 19, 45), outcome: 'cancelled' },
    'paid too late': { ...past(other, 23, 18, 45), outcome: 'expired', appointment_status: 'un-paid' },
    'son, first': { ...past(forChildren, 26, 17, 45), familyMember: SON_ID, ...stars(5) },
    'older medicine': {
      ...past(doctor, 34, 18, 30),
      medicinePrescription: idOf('prescription', 'older medicine'),
      ...stars(5),
    },
    'nobody came': {
      type: 'instant',
      start: startOfDay(now) + 18 * HOUR - 41 * DAY,
      duration: 30,
      outcome: 'cancelled',
      tag: 'INSTANT',
    },
    instant: { ...past(other, 41, 22, 30), type: 'instant', tag: 'INSTANT', ...stars(4) },
    'cut short': { ...past(other, 47, 21, 45), durationPercentage: 20 },
    'first paid': { ...past(therapist, 58, 20, 45), ...stars(5) },

    'anxiety, first': { ...past(other, 30, 21, 45), ...stars(5) },
    'anxiety, second': { ...past(other, 21, 21, 45), ...stars(5) },
    'anxiety, third': { ...past(other, 7, 21, 45), recommendation: BREATHE },
    'anxiety, next': next(other, 8, 45),
    'sleep, first': { ...past(other, 15, 16, 45), ...stars(4) },
    'begin now': { ...past(other, 70, 17, 45), ...stars(5) },
  };

  // The order counts: a draft inserted before others shifts the `uniqueID` of those after it.
  // 'reassurance' lasts a whole day and began an hour before the current full hour, so it is under
  // way at any time: at 10:40 it started at 9:00.
  return {
    running,
    later: {
      'later today': { with: therapist, start: laterToday(45), duration: 45, acceptedMethods: ['VIDEO'] },
      'a week ago': { ...past(therapist, 7, 19, 45), recommendation: BREATHE, ...stars(5) },
    },
    member: {
      'for a member': { ...next(forMembers, 2, 30), acceptedMethods: ['AUDIO'] },
      'free for a member': { ...past(forMembers, 12, 20, 45), paid: 0, ...stars(5) },
    },
    formerMember: {
      'as a member': { ...past(forMembers, 31, 18, 45), ...stars(4) },
      // One of these lacks the survey. Another has completed a program that isn't rated yet.
      'without survey': { ...past(forMembers, 2, 20, 45), rate: { rate: 5, details: 'جلسة مريحة' } },
      'last of the program': past(other, 1, 17, 45),
    },
    employee: {
      'from the company': {
        ...past(therapist, 10, 17, 30),
        paid: 0,
        companyId: idOf('company', 'Nakhla Foods'),
      },
      // The chat of this session opens in an hour.
      'in thirteen hours': {
        with: other,
        start: Math.ceil((now + 13 * HOUR) / (5 * MINUTE)) * 5 * MINUTE,
        duration: 45,
        acceptedMethods: ['VIDEO'],
      },
    },
    family: { 'for the cousin': { ...next(forChildren, 2, 45), familyMember: COUSIN_ID } },
    waiting: {
      held: { ...next(therapist, 2, 45), appointment_status: 'un-paid', heldByConsultant: true },
      'with somebody new': next(other, 4, 45),
      'nobody took it': { type: 'instant', duration: 30, tag: 'INSTANT', created_at: now - 4 * MINUTE },
      'before all this': { ...past(therapist, 14, 20, 45), ...stars(5) },
    },
    friend: {
      reassurance: {
        with: therapist,
        start: Math.floor(now / HOUR) * HOUR - HOUR,
        duration: 24 * 60,
        isVelmorAppointment: true,
        acceptedMethods: ['CHAT'],
      },
    },
    insured: {
      'to ask the insurer for': { ...next(doctor, 4, 30), ...insured },
      'refused to the insured': {
        ...next(doctor, 7, 30),
        ...insured,
        insurancePreAuthRequestStatus: 'rejected',
        insurancePreAuthRequestRejectionReason: 'الخدمة غير مشمولة في الوثيقة',
      },
    },
    minor: {
      'with medicine for a minor': {
        ...past(doctor, 2, 17, 30),
        medicinePrescription: idOf('prescription', 'minor'),
        ...stars(5),
      },
    },
  };
}

/**
 * `at` counts through the sessions of all people, not from zero for each.
 */
type Sample = { patient: string; name: string; draft: Draft; at: number };

/**
 * Fills in a draft step by step: known fields are taken out, and what remains goes into `more`,
 * after its defaults so that it can replace them. A session still to come was created two days
 * before now, a past one two days before its start. The first `uniqueID` is 418207, the next
 * 417476.
 */
function appointment({ patient, name, draft, at }: Sample): Appointment {
  const { with: consultant, start, duration = 45, paid, created_at, ...rest } = draft;
  // A `patient` in the draft is taken out and dropped, since the owner comes from the group in
  // which the draft stands.
  const { type = 'scheduled', outcome, recommendation, endedAt, uniqueID, patient: _, ...more } = rest;
  // A draft without a status counts as paid, in line with the default 'is-paid' below. An explicit
  // `paid: 0` is kept, while an unpaid session or one without a consultant gets 0 instead of a
  // price.
  const isPaid = more.appointment_status !== 'un-paid';
  return {
    _id: idOf('appointment', name),
    uniqueID: uniqueID ?? String(418_207 - at * 731),
    patient,
    consultant: consultant?._id,
    type,
    start,
    duration,
    endedAt,
    created_at: created_at ?? Math.min(start ?? Infinity, Date.now()) - 2 * DAY,
    outcome,
    recommendation,
    paid: paid ?? (consultant && isPaid ? priceOf({ hourly: consultant.cost, minutes: duration }).total : 0),
    more: {
      appointment_status: 'is-paid',
      tag: 'NORMAL_SCHEDULED',
      ...(patient === personId('running') && {
        firstCompletedPaidAppointment: idOf('appointment', 'first paid'),
      }),
      ...more,
    },
  };
}

/** The sessions that the people of `data/people.ts` have at the start. */
export const sampleSessions = (data: Data) =>
  Object.entries(samplesOf(data))
    .flatMap(([person, sessions]) =>
      Object.entries(sessions).map(([name, draft]) => ({
        patient: personId(person as PersonName),
        name,
        draft,
      })),
    )
    .map((sample, at) => appointment({ ...sample, at }));

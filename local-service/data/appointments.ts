import { defineData, idOf, text, type Data, type Text } from '../records';
import { SON_ID } from './business';
import consultantsData, { type Consultant } from './consultants';
import matching from './matching';
import { slotsBetween, startOfDay } from './schedules';
import { PATIENT_ID } from './server';
import { DOCTOR, FAMILY_COUNSELLOR, PSYCHOLOGIST } from './specialities';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export type Appointment = {
  _id: string;
  /** The number that patients see. */
  uniqueID: string;
  patient: string;
  /** Nobody while an instant session waits for somebody to take it. */
  consultant?: string;
  type: 'scheduled' | 'instant';
  /** Missing until the patient has chosen a time. */
  start?: number;
  /** Minutes. */
  duration: number;
  created_at: number;
  /** What became of it where it didn't take place. */
  outcome?: 'cancelled' | 'transferred' | 'expired';
  /** The consultant's recommendations. */
  recommendation?: Text;
  /** Fields that the app is given as they are. */
  more: Record<string, unknown>;
};

/** A session begins and ends by the clock. */
export function statusOf({ outcome, start = Infinity, duration }: Appointment, now = Date.now()) {
  if (outcome) return outcome;
  if (now < start) return 'pending';
  return now < start + duration * MINUTE ? 'on-going' : 'completed';
}

export const isOpen = (appointment: Appointment) => ['pending', 'on-going'].includes(statusOf(appointment));

type Draft = Partial<Omit<Appointment, '_id' | 'consultant' | 'start' | 'more'>> & {
  with?: Consultant;
  start?: number;
  [field: string]: unknown;
};

const BREATHE = text(
  'خصّصي عشر دقائق كل مساء لتمرين التنفس الذي تدرّبنا عليه، واكتبي في الدفتر ما يشغلك قبل النوم.\nنراجعه معًا في الجلسة القادمة.',
  'Take ten minutes every evening for the breathing exercise that we practised, and write down what is on your mind before you sleep.\nWe will look at it together next time.',
);
const TALK = text(
  'اتفقا على ساعة واحدة في الأسبوع للحديث بلا هواتف، وابدآ بما سار جيدًا.',
  'Agree on one hour a week to talk without phones, and begin with what went well.',
);

function sessionsOf(data: Data): Record<string, Draft> {
  const { consultants } = data(consultantsData);
  const { durations } = data(matching);
  const now = Date.now();

  const free = consultants.filter(({ isFullyBooked, businessType }) => !isFullyBooked && !businessType);
  const known = (test: (consultant: Consultant) => boolean) => free.find(test) ?? free[0]!;
  const therapist = known(({ typeId, gender }) => typeId === PSYCHOLOGIST && gender === 'female');
  const doctor = known(({ typeId, coversInsurance }) => typeId === DOCTOR && coversInsurance);
  const counsellor = known(({ typeId }) => typeId === FAMILY_COUNSELLOR);
  const forChildren = known(({ acceptedAge, _id }) => acceptedAge.length > 1 && _id !== doctor._id);
  const other = known(({ typeId, _id }) => typeId === PSYCHOLOGIST && _id !== therapist._id);

  /** Just before the first free slot of a day: a time that nobody else is offered. */
  function next(consultant: Consultant, days: number, minutes: number) {
    const from = startOfDay(now) + days * DAY;
    const slot = slotsBetween(consultant._id, [from, from + 21 * DAY], 30, []).next().value;
    const start = (slot?.start ?? from + 15 * HOUR) - minutes * MINUTE;
    return { with: consultant, start, duration: minutes };
  }
  /** `hour` in Riyadh. */
  const past = (consultant: Consultant, days: number, hour: number, minutes: number) => ({
    with: consultant,
    start: startOfDay(now) + (hour - 3) * HOUR - days * DAY,
    duration: minutes,
    durationPercentage: 96,
  });
  const insured = { coveredByInsurance: true, isInsuranceFollowUp: false };
  const stars = (rate: number, details = '') => ({ rate: { rate, details }, surveyRate: true });

  return {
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
  };
}

function appointment(name: string, draft: Draft, at: number): Appointment {
  const {
    with: consultant,
    start,
    type = 'scheduled',
    duration = 45,
    outcome,
    recommendation,
    ...more
  } = draft;
  return {
    _id: idOf('appointment', name),
    uniqueID: String(418_207 - at * 731),
    patient: PATIENT_ID,
    consultant: consultant?._id,
    type,
    start,
    duration,
    created_at: Math.min(start ?? Infinity, Date.now()) - 2 * DAY,
    outcome,
    recommendation,
    more: {
      appointment_status: 'is-paid',
      tag: 'NORMAL_SCHEDULED',
      firstCompletedPaidAppointment: idOf('appointment', 'first paid'),
      ...more,
    },
  };
}

export default defineData((data: Data) => ({
  appointments: Object.entries(sessionsOf(data)).map(([name, draft], at) => appointment(name, draft, at)),
  cancelReasons: [
    { text: text('ظرف طارئ', 'Something came up'), refundPercent: 100, allowAfterDurationInMin: 0 },
    {
      text: text('الموعد لم يعد مناسبًا', 'The time no longer suits me'),
      refundPercent: 100,
      allowAfterDurationInMin: 0,
    },
    {
      text: text('أرغب في مختص آخر', 'I would like another specialist'),
      refundPercent: 80,
      allowAfterDurationInMin: 0,
    },
    {
      text: text('لم يحضر المختص', 'The specialist did not come'),
      refundPercent: 100,
      allowAfterDurationInMin: 10,
    },
  ].map((reason) => ({ _id: idOf('cancel reason', reason.text.en), ...reason })),
}));

import { choices } from '../pictures/chance';
import { idOf, localize, text, type Data } from '../records';
import type { Appointment } from './appointments';
import medicalData from './medical';
import treatmentPlansData from './treatment-plans';

/** What a message has besides its sender, time and session. */
export type Content = {
  type: string;
  /** The text of a message. In a session's chat it is sealed and becomes `message`. */
  text?: string;
  [field: string]: unknown;
};

export const CALL_LOGS = [
  'missed-audio-call',
  'missed-video-call',
  'audio-call-started',
  'video-call-started',
  'audio-call-ended',
  'video-call-ended',
];

export const voiceNote = (seconds: number): Content => {
  const { between } = choices(`voice ${seconds}`);
  const levels = Array.from({ length: 40 }, (_, at) => Math.round(between(-42, at % 9 ? -4 : -30)));
  return { type: 'voice', uri: `voice-${seconds}.wav`, duration: seconds, meteringValues: levels };
};

export const photo = (name: string): Content => ({
  type: 'image',
  uri: `cover-${idOf('photo', name).slice(0, 8)}.png`,
  name,
  size: Math.round(choices(name).between(90_000, 1_900_000)),
});

export const document = (name: string, pagesCount = 1): Content => {
  const { between } = choices(name);
  const uri = `document-${pagesCount}-${Math.round(between(1000, 9999))}.${name.split('.').at(-1)}`;
  return { type: 'file', uri, name, size: Math.round(between(30_000, 2_400_000)), pagesCount };
};

type About = {
  data: Data;
  appointment: Pick<Appointment, '_id' | 'patient' | 'consultant'>;
  message?: string;
};
type Kind = (about: About) => Content;

const own = <Item extends { patient: string }>(items: Item[], { appointment }: About) =>
  items.filter(({ patient }) => patient === appointment.patient);

const order = (about: About, isDone: boolean) =>
  own(about.data(medicalData).orders, about).find(({ status }) => (status === 'completed') === isDone)?._id;

const kinds = {
  text: ({ message = 'كيف كان يومك؟' }) => ({ type: 'text', text: message }),
  'promo-code': ({ message = 'هدية لخطوتك القادمة، استخدم الرمز CALM20 قبل نهاية الشهر' }) => ({
    type: 'text',
    text: message,
    promoCode: /[A-Z]+\d+/.exec(message)?.[0] ?? 'CALM20',
  }),
  AUTOMATIC: () => ({
    type: 'AUTOMATIC',
    newMessage: text(
      'تم تأكيد موعدك. تُفتح المحادثة قبل الجلسة باثنتي عشرة ساعة.',
      'Your appointment is confirmed. The chat opens twelve hours before the session.',
    ),
  }),
  NEW_HELD_APPOINTMENT: () => ({
    type: 'NEW_HELD_APPOINTMENT',
    newMessage: text(
      'حجز لك مختصك موعدًا. تجده في صفحة المواعيد.',
      'Your specialist has kept a time for you. You find it on the page of your appointments.',
    ),
  }),
  voice: () => voiceNote(9),
  image: ({ message = 'صورة.png' }) => photo(message),
  file: ({ message = 'تمرين التنفس.pdf' }) => document(message),
  perscription: ({ message = 'عشر دقائق من المشي بعد العصر، وإغلاق الهاتف قبل النوم بساعة.' }) => ({
    type: 'perscription',
    message,
  }),
  medicinePrescription: (about) => ({
    type: 'medicinePrescription',
    medicinePrescription: own(about.data(medicalData).prescriptions, about)[0]?._id,
  }),
  'ACCEPTED-MEDICAL-RECORD': ({ data }) => ({
    type: 'ACCEPTED-MEDICAL-RECORD',
    respondId: data(medicalData).reportRequests.find(({ response }) => response)?.response,
  }),
  'MEDICAL-RECORD-REQUEST': () => ({ type: 'MEDICAL-RECORD-REQUEST' }),
  'MEDICINE-PRESCRIPTION-REFILL-ACCEPTED': () => ({ type: 'MEDICINE-PRESCRIPTION-REFILL-ACCEPTED' }),
  /** The patient has asked for a plan. */
  'TREATMENT-PLAN': () => ({ type: 'TREATMENT-PLAN' }),
  'NEW_TREATMENT-PLAN': (about) => {
    const plan = own(about.data(treatmentPlansData).treatmentPlans, about).findLast(
      ({ consultant }) => consultant === about.appointment.consultant,
    );
    const { _id, endDate, appointmentsCount = 4, appointmentsDuration = 45, programId } = plan ?? {};
    const { treatmentPlanGoal, treatmentDetails, additionalDetails } = localize({ ...plan }, 'ar');
    return {
      type: 'NEW_TREATMENT-PLAN',
      treatmentPlanId: _id,
      treatmentPlanIdEndDate: endDate,
      treatmentPlan: {
        appointmentsCount,
        appointmentsDuration,
        programId,
        treatmentPlanGoal,
        treatmentDetails,
        additionalDetails,
      },
    };
  },
  CONSULTANT_ZIRIDU_DELEGATION: (about) => ({
    type: 'CONSULTANT_ZIRIDU_DELEGATION',
    newMessage: text(
      'طلب مختصك تحاليل تساعد على فهم التعب وقلة النوم.',
      'Your specialist asks for tests that help to understand the tiredness and the short nights.',
    ),
    order: order(about, false),
  }),
  ZIRIDU_ANALYSIS_COMPLETED: (about) => ({
    type: 'ZIRIDU_ANALYSIS_COMPLETED',
    newMessage: text('نتائج تحاليلك جاهزة.', 'The results of your tests are there.'),
    order: order(about, true),
  }),
  ACCEPTED_METHODS: ({ message = 'VIDEO' }) => ({
    type: 'ACCEPTED_METHODS',
    acceptedMethod: message,
    newMessage: text('تم تحديد طريقة الجلسة.', 'The way to meet is set.'),
  }),
} satisfies Record<string, Kind>;

export const KINDS = [...Object.keys(kinds), ...CALL_LOGS];

/** A message of any kind, as a consultant or the server would write it. Undefined for an unknown kind. */
export function contentOf(kind: string, about: About): Content | undefined {
  if (CALL_LOGS.includes(kind)) return { type: kind, callType: kind };
  return Object.hasOwn(kinds, kind) ? kinds[kind as keyof typeof kinds](about) : undefined;
}

import { here } from '../addresses';
import { defineData, idOf, text, type Text } from '../records';
import { PATIENT_ID } from './server';

export type Ticket = {
  _id: string;
  patient: string;
  ticketNumber: number;
  type: string;
  status: 'PENDING' | 'IN_PROGRESS' | 'REQUEST_DATA' | 'COMPLETED';
  reason: string;
  comment?: string;
  createdAt: string;
  /** The session whose price a refund is about. */
  appointment?: string;
  /** Messages of the staff that the patient hasn't read. */
  totalAdminMessages?: number;
  /** What staff and patient have written to each other before the service started, the oldest first. */
  written?: { from: 'staff' | 'patient'; message: string }[];
};

const DAY = 86_400_000;
const at = (days: number) => new Date(Date.now() + days * DAY).toISOString();

const ticket = (
  number: number,
  days: number,
  more: Pick<Ticket, 'type' | 'status' | 'reason'> & Partial<Ticket>,
): Ticket => ({
  _id: idOf('ticket', number),
  patient: PATIENT_ID,
  ticketNumber: 48_200 + number,
  createdAt: at(days),
  ...more,
});

/** The forms of notices. Each has its words in another field. */
const forms = {
  forPatient: (words: Text) => ({ patient_content: words }),
  wrapped: (words: Text) => ({ patient_content: { message: words } }),
  forConsultant: (words: Text) => ({ consultant_content: words }),
  event: ({ ar }: Text) => ({ notificationType: 'event', content: { title: ar, body: ar } }),
  broadcast: ({ ar }: Text) => ({ notificationType: 'broadcast', content: { title: ar, body: ar } }),
};

const notice = (number: number, days: number, form: keyof typeof forms, ar: string, en: string) => ({
  _id: idOf('notification', number),
  patient: PATIENT_ID,
  notificationType: 'appointment',
  ...forms[form](text(ar, en)),
  is_seen: days < -3,
  // Old notices have no date of creation.
  ...(number === 6 ? { updatedAt: at(days) } : { created_at: at(days) }),
});

export default defineData(() => ({
  tickets: [
    ticket(12, -1, {
      type: 'REQUEST',
      status: 'REQUEST_DATA',
      reason: 'أحتاج نسخة من فاتورة الجلسة الأخيرة باسم جهة عملي.',
      totalAdminMessages: 1,
      written: [{ from: 'staff', message: 'أهلًا بك. ما الاسم التجاري لجهة عملك؟' }],
    }),
    ticket(11, -3, {
      type: 'OTHER',
      status: 'PENDING',
      reason: 'هل أستطيع حضور الجلسة من خارج المملكة؟',
    }),
    ticket(10, -6, {
      type: 'SUGGESTION',
      status: 'IN_PROGRESS',
      reason: 'أتمنى إضافة تذكير قبل الجلسة بيوم.',
    }),
    ticket(9, -8, { type: 'REFUND_REQUEST', status: 'IN_PROGRESS', reason: '' }),
    ticket(8, -12, {
      type: 'COMPLAIN',
      status: 'REQUEST_DATA',
      reason: 'خُصم المبلغ مرتين عند الدفع بالبطاقة.',
      written: [
        { from: 'staff', message: 'نعتذر عن ذلك. هل ترسل لنا صورة من كشف الحساب؟' },
        { from: 'patient', message: 'نعم، أرسلها هذا المساء.' },
      ],
    }),
    ticket(7, -19, { type: 'COMPLAIN', status: 'PENDING', reason: 'انقطع الصوت في آخر الجلسة.' }),
    ticket(6, -27, {
      type: 'REFUND_REQUEST',
      status: 'COMPLETED',
      reason: '',
      comment: 'أعدنا المبلغ إلى محفظتك.',
    }),
    ticket(5, -34, {
      type: 'REQUEST',
      status: 'COMPLETED',
      reason: 'أين أجد شروط الاستخدام؟',
      comment: `تجدها هنا: ${here('server/ar/terms-conditions')} ونسعد بأسئلتك.`,
    }),
    ticket(4, -41, {
      type: 'OTHER',
      status: 'COMPLETED',
      reason: 'كيف أضيف أحد أفراد عائلتي؟',
      comment: 'من القائمة، ثم أفراد العائلة. سعدنا بخدمتك.',
    }),
    ticket(3, -60, {
      type: 'SUGGESTION',
      status: 'COMPLETED',
      reason: 'خط أكبر في المحادثة.',
      comment: 'شكرًا لاقتراحك، وصل إلى فريق التطوير.',
    }),
    ticket(2, -75, {
      type: 'COMPLAIN',
      status: 'COMPLETED',
      reason: 'لم يصلني رمز التحقق.',
      comment: 'أصلحنا الخلل. نعتذر عن الإزعاج.',
    }),
    ticket(1, -90, {
      type: 'REQUEST',
      status: 'COMPLETED',
      reason: 'تغيير رقم الجوال.',
      comment: 'غيّرناه كما طلبت.',
    }),
  ],
  questions: [
    {
      title: text('كيف أحجز جلسة؟', 'How do I book a session?'),
      answer: text(
        'اختر المختص المناسب، ثم المدة والموعد، وأكمل الدفع. تجدها بعد ذلك في جلساتي.',
        'Choose a specialist, a duration and a time, and pay. You’ll find it under Sessions.',
      ),
    },
    {
      title: text('هل أستطيع إلغاء جلستي؟', 'Can I cancel my session?'),
      answer: text(
        'نعم، قبل موعدها. تعتمد نسبة الاسترداد على وقت الإلغاء.',
        'Yes, before it begins. How much is returned depends on when you cancel.',
      ),
      allowCancel: true,
    },
    {
      title: text('متى يعود إليّ المبلغ؟', 'When do I get my refund?'),
      answer: text(
        'يعود المبلغ إلى محفظتك فورًا، وإلى بطاقتك خلال أيام عمل قليلة.',
        'At once to your wallet, and within a few working days to your card.',
      ),
      containsRefundRequest: true,
    },
    {
      title: text('من يستطيع قراءة محادثاتي؟', 'Who can read my chats?'),
      answer: text(
        'أنت ومختصك. رسائلك المكتوبة مشفّرة.',
        'You and your specialist. Your texts are encrypted.',
      ),
    },
  ],
  notifications: [
    notice(
      1,
      -0.1,
      'forPatient',
      'موعدك غدًا الساعة السابعة مساءً.',
      'Your session is tomorrow at seven in the evening.',
    ),
    notice(2, -0.8, 'wrapped', 'وصلتك رسالة من مختصك.', 'Your specialist has sent you a message.'),
    notice(3, -1.2, 'event', 'يبدأ لقاء «نوم أهدأ» بعد ساعة.', ''),
    notice(4, -1.6, 'broadcast', 'نتمنى لك أسبوعًا هادئًا.', ''),
    notice(
      5,
      -2,
      'forPatient',
      'أُضيف إلى محفظتك كاش باك بقيمة ٢٠ ريالًا.',
      '20 riyals of cashback are in your wallet.',
    ),
    notice(6, -3.5, 'forConsultant', 'انتهت الجلسة.', 'The session has ended.'),
    ...Array.from({ length: 17 }, (_, index) =>
      notice(
        7 + index,
        -4 - index * 2,
        'forPatient',
        'كيف كان يومك؟ سجّل مزاجك.',
        'How was your day? Record your mood.',
      ),
    ),
  ],
}));

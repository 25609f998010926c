import { defineData, idOf, text } from '../records';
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
  totalAdminMessages?: number;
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

const notice = (number: number, days: number, ar: string, en: string) => ({
  _id: idOf('notification', number),
  patient: PATIENT_ID,
  notificationType: number % 5 === 4 ? 'broadcast' : 'appointment',
  content: { title: ar, body: ar },
  patient_content: text(ar, en),
  is_seen: days < -3,
  created_at: at(days),
});

export default defineData(() => ({
  tickets: [
    ticket(4, -1, {
      type: 'REQUEST',
      status: 'REQUEST_DATA',
      reason: 'أحتاج نسخة من فاتورة الجلسة الأخيرة باسم جهة عملي.',
      comment: 'فضلًا أرسلي لنا الاسم التجاري لجهة العمل.',
      totalAdminMessages: 1,
    }),
    ticket(3, -6, {
      type: 'SUGGESTION',
      status: 'IN_PROGRESS',
      reason: 'أتمنى إضافة تذكير قبل الجلسة بيوم.',
    }),
    ticket(2, -19, { type: 'COMPLAIN', status: 'PENDING', reason: 'انقطع الصوت في آخر الجلسة.' }),
    ticket(1, -41, {
      type: 'OTHER',
      status: 'COMPLETED',
      reason: 'كيف أضيف أحد أفراد عائلتي؟',
      comment: 'من القائمة، ثم أفراد العائلة. سعدنا بخدمتك.',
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
        'نعم، قبل موعدها. تعتمد نسبة الاسترجاع على وقت الإلغاء.',
        'Yes, before it begins. How much is returned depends on when you cancel.',
      ),
      allowCancel: true,
    },
    {
      title: text('متى يعود إليّ المبلغ؟', 'When do I get my money back?'),
      answer: text(
        'يعود المبلغ إلى محفظتك فورًا، وإلى بطاقتك خلال أيام عمل قليلة.',
        'At once to your wallet, and within a few working days to your card.',
      ),
      containsRefundRequest: true,
    },
    {
      title: text('من يستطيع قراءة محادثاتي؟', 'Who can read my chats?'),
      answer: text(
        'أنت ومختصك فقط. المحادثات مشفّرة من طرف إلى طرف.',
        'Only you and your specialist. Chats are encrypted from end to end.',
      ),
    },
  ],
  notifications: [
    notice(1, -0.1, 'موعدك غدًا الساعة السابعة مساءً.', 'Your session is tomorrow at seven in the evening.'),
    notice(2, -0.8, 'وصلتك رسالة من مختصك.', 'Your specialist has sent you a message.'),
    notice(3, -2, 'أُضيف إلى محفظتك كاش باك بقيمة ٢٠ ريالًا.', '20 riyals of cashback are in your wallet.'),
    ...Array.from({ length: 20 }, (_, index) =>
      notice(4 + index, -4 - index * 2, 'كيف كان يومك؟ سجّل مزاجك.', 'How was your day? Record your mood.'),
    ),
  ],
}));

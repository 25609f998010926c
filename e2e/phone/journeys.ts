import { type TestService } from '../../local-service/testing';
import { idOf } from '../../local-service/records';
import { type startPhone } from '../../scripts/phone';
import { answer, EVERY_DAY, NEVER, QUESTIONS, results, save, SHARE, turnTo } from './measures';

export type Phone = ReturnType<typeof startPhone>;
export type Journey = (phone: Phone, service: TestService) => Promise<void>;

const wait = (time: number) => new Promise((done) => setTimeout(done, time));

async function enterNumber(phone: Phone, wrongCodes: string[] = []) {
  await phone.type('رقم الجوال', '512345678');
  await phone.press('متابعة');
  for (const code of wrongCodes) {
    await phone.type('رمز التحقق', code);
    await phone.hear('الرمز غير صحيح');
    // The same words within a second would count as said.
    await wait(1000);
  }
  await phone.type('رمز التحقق', '1234');
}

export const signIn: Journey = async (phone) => {
  await phone.press('التالي');
  await phone.press('التالي');
  await phone.press('تسجيل الدخول');
  await enterNumber(phone);
  await phone.see('الرئيسية');
};

export async function chooseEnglish(phone: Phone) {
  await phone.press('القائمة');
  await phone.press('التفضيلات');
  await phone.press('اللغة');
  await phone.press('English');
  await phone.see('Home');
}

/** A tap on the phone's own lower edge leaves the app. */
async function pressAboveEdge(phone: Phone, button: string) {
  const { y, height } = await phone.placeOf(button);
  const edge = phone.screen.height - phone.insets.bottom;
  if (y + height > edge)
    throw new Error(`"${button}" ends at ${y + height}, and the phone's own edge begins at ${edge}`);
  await phone.press(button);
}

async function bookFromProfile(phone: Phone) {
  await phone.press('احجز الآن');
  await phone.press('جلستان');
  await phone.press('التالي');
  await phone.press(/^\d+:\d+/);
  await phone.press('التالي');
}

/** The sign-in opens over the sheet in which the session was chosen: an iPhone could refuse to show it. */
export const bookAsGuest: Journey = async (phone, service) => {
  await phone.press('التالي');
  await phone.hear('جلسات فورية ومجدولة');
  await phone.press('التالي');
  await phone.press('ربما لاحقًا');
  await phone.see('الرئيسية');
  await phone.open('consultant-profile', { consultantId: idOf('consultant', 2) });
  // The home below has a button with the same name. This text stands beside the profile's.
  await phone.see('قبل الضريبة');
  await bookFromProfile(phone);
  await enterNumber(phone);

  // On an iPhone, Apple Pay would be chosen first.
  await phone.press('تغيير');
  await phone.press('بطاقة');
  await pressAboveEdge(phone, 'ادفع');
  await phone.until(
    () => phone.shows('RNCWebView'),
    () => 'the page of the bank never showed',
  );
  if (!(await service.requests('api/appointments-v3')).length) throw new Error('nothing was booked');
};

/** A specialist's answer leads back to the profile, which was opened for the patient's son. */
const sessionOfSon: Journey = async (phone, service) => {
  const consultantId = idOf('consultant', 2);
  await phone.open('consultant-profile', {
    id: consultantId,
    familyMember: idOf('family member', 'son'),
  });
  await phone.see('قبل الضريبة');
  phone.leaveApp();
  const { user } = await service.session();
  const notification = { title: 'Halvio', body: 'شكرًا على سؤالك' };
  await service.push({ userId: user.id }, { data: { action: 'NEW_ANSWER', consultantId }, notification });
  await phone.tapNotice();
  await bookFromProfile(phone);
  await phone.see(/سلمان \(/);
};

const chat: Journey = async (phone, service) => {
  const { appointmentId } = await service.consultant('write', { message: 'كيف حالك اليوم؟' });
  await phone.open('chat-screen', { appointmentId });
  await phone.see('كيف حالك اليوم؟');
  await phone.type('اكتب رسالة', 'أفضل، شكرًا');
  await phone.press('إرسال');
  await phone.see('أفضل، شكرًا');
  await service.consultant('write', { message: 'خبر جميل' });
  await phone.see('خبر جميل');
};

const call: Journey = async (phone, service) => {
  await service.call({ type: 'audio' });
  await phone.press('رد');
  await phone.see('في انتظار مختصك');
  // An iPhone has rung as well.
  await phone.until(
    () => !phone.caller(),
    () => 'the phone rings on although the call was answered in the app',
  );
  await pressAboveEdge(phone, 'إنهاء المكالمة');
};

/** One sentence and a button: both have to fit into their window. */
const callTooEarly: Journey = async (phone) => {
  await phone.open('chat-screen', { appointmentId: idOf('appointment', 'next in the package') });
  await phone.press('مكالمة صوتية');
  await phone.see('يمكنك الاتصال أثناء جلستك فقط.');
  await pressAboveEdge(phone, 'حسنًا');
};

/** Opens over the present sheet. Otherwise the patient would see every list fail, and not why. */
const signInAgain: Journey = async (phone, service) => {
  await phone.open('coupleTherapy-consultants');
  await phone.press('ترتيب');
  await phone.press('الأعلى أولًا');
  await service.fail({ path: 'v2.0/api/consultants/search', status: 401, times: 1 });
  await service.fail({ path: 'api/patients/refresh-jwt', status: 401, times: 1 });
  await phone.press('عرض النتائج');
  await phone.press('تسجيل الدخول');
  await enterNumber(phone, ['0000', '1111']);
  await phone.see('الرئيسية');
};

/**
 * Whoever listens has to hear what is asked, and that there is help. The page that asks whether the answers may be shared
 * comes with its "Yes" below the finger.
 */
const thoughtsOfDeath: Journey = async (phone, service) => {
  const before = (await results(service)).length;
  await phone.open('myPHQ');
  await answer(phone, NEVER, QUESTIONS - 1);
  await phone.hear('أفكار بأن الموت أفضل لك');
  await turnTo(phone, QUESTIONS);
  await phone.pressTwice(EVERY_DAY, SHARE);
  await phone.hear('اطلب المساعدة بالهاتف');
  await save(phone, service, before);
};

/** Its pages need animations, a slider and the keyboard, and the meditation needs the phone's player. */
const program: Journey = async (phone) => {
  await phone.open('program-questions', {
    quizId: idOf('quiz', 'Where am I now?'),
    programSubscriptionId: idOf('program subscription', 1),
    mileStoneId: idOf('milestone', `${idOf('program', 'Quiet sleep')} 0`),
  });
  await phone.press('متابعة');
  await phone.press('في المساء');
  await phone.press('متابعة');
  await phone.type('اكتب إجابتك هنا', 'الامتحانات');
  await phone.press('متابعة');
  await phone.press('حسنًا');
  await phone.open('my-programs');
  await phone.press('التفاصيل');
  await phone.press(/فهم ما يحدث/);
  await phone.press(/تنفّس مع العدّ/);
  await phone.see('جلسة تأمل');
};

const joinedProgram: Journey = async (phone) => {
  await phone.open('program-details', {
    programId: idOf('program', 'Beyond anxiety'),
    programSubscriptionId: idOf('program subscription', 0),
  });
  await phone.see('انضممت');
  await phone.press('فهم ما يحدث');
  await phone.press('الجلسة 1');
  await phone.see('رقم الجلسة');
};

/** The sheet has many animations, and opens windows. */
const mood: Journey = async (phone, service) => {
  await phone.press('كيف تشعر اليوم؟');
  await phone.press('متابعة');
  await phone.hear('ما الذي وراء هذا الشعور؟');
  await phone.press('العمل');
  await phone.type('ملاحظة', 'يوم طويل');
  await phone.press('متابعة');
  await phone.see('سجل المزاج');
  if (!(await service.requests('v2.0/api/mood-records/:id')).length) throw new Error('no word was saved');
};

/** A chat in a sheet. On an iPhone, everything that opens over it has to stay in one window. */
const ticketChat: Journey = async (phone, service) => {
  await service.consultant('askAboutTicket', { message: 'ما رقم الفاتورة؟' });
  await phone.open('tickets-screen');
  // The only button with a count.
  await phone.press(/^اكتب لنا, /);
  await phone.see('ما رقم الفاتورة؟');
  await phone.type('اكتب رسالة', 'رقمها أ-١٧');
  await phone.press('إرسال');
  await phone.see('رقمها أ-١٧');
  await service.consultant('answerTicket', { message: 'وجدناها' });
  await phone.see('وجدناها');
  if (!(await service.requests('api/tickets/:id/notification')).length) throw new Error('nobody was told');
};

/** The journeys of a signed-in patient. */
export const journeys = {
  'a chat is read and written': chat,
  'the staff ask about a ticket in a chat': ticketChat,
  'a call comes as a push and is answered': call,
  'who calls before the session reads when they can': callTooEarly,
  'a session for the son stays his when the specialist’s answer is tapped': sessionOfSon,
  'a mood is noted with a reason': mood,
  'a session that has ended begins again, and each wrong code is told aloud': signInAgain,
  'after an answer that tells of thoughts of death, the phone says who helps, and a hasty second tap shares nothing':
    thoughtsOfDeath,
  'an exercise of a program is done, and a meditation played': program,
  'a session is opened from the page of its program': joinedProgram,
};

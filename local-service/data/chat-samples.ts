import { choices } from '../pictures/chance';
import { idOf, type Data } from '../records';
import appointmentsData, { type Appointment } from './appointments';
import { contentOf, document, photo, voiceNote, type Content } from './chat-messages';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
/** The diary is written at half past nine in the evening, by Riyadh's clocks. */
const EVENING = 18.5 * 60 * MINUTE;

export type Sample = Content & { from: string; timestamp: number };

type Notice = [kind: string, message?: string];
/** Minutes after the beginning of the session, the writer ("me" is the patient), and the message. */
type Line = [minutes: number, who: 'me' | 'them', what: string | Content | Notice, more?: object];

const gone = { deleted: true };

type Draft = Content & { timestamp: number; isMine: boolean; isNew?: boolean };

/** The messages, by the names of the sample sessions. */
const scripts: Record<string, Line[]> = {
  'first paid': [
    [-1500, 'them', ['AUTOMATIC']],
    [-1499, 'them', ['ACCEPTED_METHODS', 'AUDIO']],
    [-92, 'them', 'مساء الخير نورة، أستعد الآن لجلستنا الأولى. هل هناك ما تحبين أن أعرفه قبل أن نبدأ؟'],
    [-84, 'me', 'مساء النور. متوترة قليلًا، هذه أول مرة أتحدث فيها مع مختصة.'],
    [-82, 'them', 'هذا مفهوم تمامًا. نبدأ بهدوء، ولك أن تتوقفي متى أردت.'],
    [-81, 'me', 'هذا يطمئنني 🌿'],
    [-2, 'me', ['missed-audio-call']],
    [0, 'them', ['audio-call-started']],
    [44, 'them', ['audio-call-ended']],
    [50, 'them', 'شكرًا على ثقتك اليوم. أرسل لك التمرين الذي بدأنا به.'],
    [51, 'them', document('تمرين التنفس.pdf', 2)],
    [52, 'them', voiceNote(14)],
    [75, 'me', 'استمعت إليه مرتين. صوتك يساعدني على ألا أستعجل.'],
    [76, 'them', 'جميل. نكتب كل مساء سطرًا واحدًا: كم ساعة نمتِ، وكم كان التوتر من عشرة.'],
    [77, 'me', 'سطر واحد أقدر عليه.'],
  ],
  'to follow up': [
    [-300, 'them', 'موعدنا الليلة في السابعة. هل يناسبك الفيديو هذه المرة؟'],
    [-290, 'me', 'نعم، أفضّل أن أراك.'],
    [-289, 'them', ['ACCEPTED_METHODS', 'VIDEO']],
    [-12, 'them', ['missed-video-call']],
    [-10, 'me', 'آسفة، كنت أوقف السيارة. دقيقتان وأكون معك.'],
    [0, 'me', ['video-call-started']],
    [45, 'me', ['video-call-ended']],
    [52, 'them', ['perscription', 'عشر دقائق من المشي بعد العصر، وإغلاق الهاتف قبل النوم بساعة.']],
    [53, 'them', document('خطة الأسبوعين.docx', 3)],
    [58, 'me', 'وصلتني. هل أطبع جدول النوم أم أكتبه في الهاتف؟'],
    [60, 'them', 'الورق أفضل، بعيدًا عن الشاشة.'],
    [61, 'me', 'أرسلت هذه لشخص آخر بالخطأ', gone],
    [95, 'me', photo('دفتر النوم.png')],
    [96, 'me', 'هكذا رتبته. خانة للساعات وخانة للمزاج.'],
    [99, 'them', 'مرتب وواضح! أحب الألوان أيضًا.'],
    [101, 'them', ['promo-code']],
    [160, 'them', ['TREATMENT-PLAN']],
  ],
  'last one': [
    [-3000, 'them', ['CONSULTANT_ZIRIDU_DELEGATION']],
    [-2990, 'me', 'هل التحاليل ضرورية؟ أخاف من الإبر.'],
    [-2985, 'them', 'ليست عاجلة. لكنها تخبرنا إن كان التعب من الجسم أيضًا، وعندهم من يجيد الأمر مع الخائفين.'],
    [-2980, 'me', 'إذًا أذهب مع أختي.'],
    [-1400, 'them', ['ZIRIDU_ANALYSIS_COMPLETED']],
    [-1390, 'me', document('نتائج قديمة.pdf', 1), gone],
    [-1388, 'me', document('تقرير طبيب الأسرة.pdf', 4)],
    [-1380, 'them', 'وصلني التقرير، شكرًا. أقرؤه قبل جلستنا.'],
    [-600, 'me', photo('صورة غير واضحة.png'), gone],
    [-598, 'me', photo('من نافذتي هذا الصباح.png')],
    [-597, 'me', 'مشيت عشرين دقيقة بدل العشر، والجو كان جميلًا.'],
    [-590, 'them', 'عشرون! هذا يستحق أن يُكتب في الدفتر بخط كبير.'],
    [0, 'them', ['video-call-started']],
    [45, 'them', ['video-call-ended']],
    [50, 'them', ['NEW_TREATMENT-PLAN']],
    [51, 'them', ['NEW_HELD_APPOINTMENT']],
    [54, 'them', 'كتبت هذه الرسالة على عجل', gone],
    [55, 'them', 'كتبت لك ما اتفقنا عليه في الخطة. خذي وقتك قبل أن تقرري.'],
    [58, 'me', voiceNote(9)],
    [60, 'me', voiceNote(4), gone],
    [63, 'them', 'سمعتك. نعم، يمكننا أن نبدأ بجلستين فقط.'],
  ],
  'now running': [
    [-170, 'them', ['medicinePrescription']],
    [-169, 'them', ['ACCEPTED-MEDICAL-RECORD']],
    [-168, 'them', ['MEDICAL-RECORD-REQUEST']],
    [-167, 'them', ['MEDICINE-PRESCRIPTION-REFILL-ACCEPTED']],
    [-165, 'them', 'أرسل لك الدكتور الوصفة والتقرير. ستجدينهما فوق هذه الرسالة.'],
    [-150, 'me', 'شكرًا، نزّلتهما.'],
    [-40, 'them', 'نلتقي بعد قليل. هذا مقال قصير عن القلق قبل النوم: https://example.com/articles/sleep'],
    [-31, 'me', 'قرأته، وفيه أشياء تشبهني كثيرًا.'],
    [1, 'them', 'أهلًا نورة، أنا هنا. نبدأ بالكتابة حتى تكوني جاهزة للفيديو؟'],
    [2, 'me', 'نعم، خمس دقائق فقط. البيت مزدحم الآن 😅'],
    [3, 'them', 'على راحتك. كيف كان نومك أمس؟'],
    [4, 'me', 'نمت قبل منتصف الليل، لأول مرة منذ أسبوعين!'],
  ],

  // This chat is open long before its session, since the consultant has written.
  'anxiety, next': [
    [-20_000, 'them', 'أهلًا نورة، هذه محادثة البرنامج. اكتبي هنا ما تلاحظينه بين الجلستين.'],
    [-20_000, 'them', document('تمارين المرحلة الثانية.pdf', 6)],
  ],
  'with medicine': [
    [-60, 'them', 'مساء الخير، هل تتناولين أي دواء حاليًا؟'],
    [-55, 'me', 'لا، فقط فيتامين د.'],
    [35, 'them', ['medicinePrescription']],
    [36, 'them', 'ابدئي بنصف الجرعة أول أسبوع. قد تشعرين بغثيان خفيف في الأيام الأولى، ثم يزول.'],
    [40, 'me', 'واضح، شكرًا دكتور.'],
  ],
  'a week ago': [
    [-30, 'me', 'مساء الخير، أنا جاهز.'],
    [0, 'them', ['video-call-started']],
    [45, 'them', ['video-call-ended']],
    [70, 'me', 'شكرًا على الجلسة. أخف من المرة الماضية بكثير.'],
    [1500, 'them', 'سلطان، كيف مرّ اليوم الأول بعد الجلسة؟', { isNew: true }],
    [1501, 'them', voiceNote(7), { isNew: true }],
    [4300, 'them', 'لا تستعجل الرد. نلتقي قريبًا.', { isNew: true }],
  ],
  reassurance: [
    [0, 'them', ['AUTOMATIC']],
    [1, 'them', 'أهلًا مريم، أنا معك اليوم كله. ما الذي يشغلك الآن؟'],
    [6, 'me', 'عندي مقابلة عمل غدًا، وقلبي يدق بسرعة كلما تذكرتها.'],
    [8, 'them', 'طبيعي جدًا قبل شيء يهمك. ضعي يدك على بطنك وتنفسي معي: أربع ثوانٍ، ثم ست.'],
    [8.5, 'them', voiceNote(18)],
    [15, 'me', 'أهدأ قليلًا. جربته ثلاث مرات.'],
    [17, 'them', 'ممتاز. اكتبي لي الليلة أصعب سؤال تتوقعينه، ونحضّر جوابه معًا.'],
  ],
};

/** One line for every evening, from calm to tense. Now and then the consultant answers. */
const MOODS = ['هادئة', 'ممتنة', 'أفضل من أمس', 'راضية', 'عادية', 'مشتتة قليلًا', 'متعبة', 'قلقة من العمل'];
const WORDS_BACK = [
  'شكرًا، كتبتها عندي.',
  'بداية جميلة. سطر واحد يكفي.',
  'ما الذي ساعدك اليوم، ولو قليلًا؟',
  'لاحظي كيف يهبط الرقم بعد أيام المشي.',
  'ليلة صعبة وتمر. لا تحاسبي نفسك عليها.',
  'هل شربتِ القهوة بعد العصر؟ نجرّب يومين بدونها.',
  'أسبوع كامل من الكتابة!',
  'جميل. نحتفظ بهذا للجلسة.',
  'جرّبي التمرين قبل النوم لا بعده، وأخبريني بالفرق.',
  'قرأته. غدًا يوم جديد.',
  'أرى أن نهاية الأسبوع أهدأ دائمًا. لماذا برأيك؟',
  'أحسنتِ. الهاتف خارج الغرفة يصنع فرقًا.',
  'هذا الرقم كان ثمانية قبل شهر.',
  'خذي الليلة إجازة من الدفتر إن أردت.',
  'أخبري أختك بهذا، ستفرح لك.',
  'وصلني. نبدأ به جلستنا القادمة.',
];

function diary(sessions: Appointment[]): Draft[] {
  if (!sessions.some(({ _id }) => _id === idOf('appointment', 'first paid'))) return [];
  const { between, isTrue } = choices('diary');
  const today = Math.floor(Date.now() / DAY) * DAY;
  let answered = 0;
  return Array.from({ length: 56 }, (_, at) => today - (56 - at) * DAY + EVENING).flatMap((evening) => {
    const line = (timestamp: number, isMine: boolean, text: string): Draft => ({
      type: 'text',
      text,
      timestamp,
      isMine,
      appointment: sessions.findLast(({ start = Infinity }) => start < timestamp)?._id,
    });
    const tension = Math.round(between(2, 9));
    const hours = 8 - Math.round(tension * between(0.6, 1)) / 2;
    const written = line(
      evening,
      true,
      `نمت ${hours} ساعات، والتوتر ${tension} من 10. ${MOODS[tension - 2]}.`,
    );
    const isAnswered = isTrue(0.65);
    const words = WORDS_BACK[answered % WORDS_BACK.length]!;
    if (isAnswered) answered += 1;
    return isAnswered ? [written, line(evening + 17 * MINUTE, false, words)] : [written];
  });
}

/** The messages in the chat of a consultant and a patient at the start. */
export function samplesOf(data: Data, chat: { consultant: string; patient: string }): Sample[] {
  const sessions = data(appointmentsData)
    .appointments.filter(
      ({ consultant, patient }) => consultant === chat.consultant && patient === chat.patient,
    )
    .toSorted((a, b) => (a.start ?? Infinity) - (b.start ?? Infinity));
  const written = sessions.flatMap((appointment): Draft[] => {
    const name = Object.keys(scripts).find((one) => idOf('appointment', one) === appointment._id);
    return (name ? scripts[name]! : []).map(([minutes, who, what, more = {}]) => {
      const [kind, message] = typeof what === 'string' ? ['text', what] : Array.isArray(what) ? what : [];
      const content = kind ? contentOf(kind, { data, appointment, message })! : (what as Content);
      const timestamp = Math.min(appointment.start! + minutes * MINUTE, Date.now() - MINUTE);
      return { ...content, ...more, appointment: appointment._id, timestamp, isMine: who === 'me' };
    });
  });
  const all = [...written, ...diary(sessions)].toSorted((a, b) => a.timestamp - b.timestamp);
  return all.map(({ isMine, isNew, ...message }) => ({
    ...message,
    from: isMine ? chat.patient : chat.consultant,
    arrive: true,
    ...(!isNew && { seen: true }),
  }));
}

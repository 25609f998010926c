/*
 * Holds sentences for consultants and patients, each in Arabic and English, and puts together the
 * text in which a consultant introduces themselves. aboutText draws an opening, a way of working
 * and an end and joins them for each language, while years and inSentence fit numbers and topics
 * into the grammar. The other lists are plain data: REVIEWS goes by stars from 5 to 1, and in
 * QUESTIONS undefined marks a question without an answer. consultant-profile.ts takes QUESTIONS by
 * position, so their order matters.
 */
import { choices } from '../pictures/chance';
import { text, type Text } from '../records';
import { DOCTOR } from './specialities';

/** Sentences in the first person, which in Arabic are the same for women and men. */
const WAYS = [
  text(
    'أحرص أن تخرج من كل جلسة بخطوة واحدة واضحة تستطيع تجربتها.',
    'I make sure that you leave each session with one clear step to try.',
  ),
  text(
    'أمنحك الوقت لتحكي بطريقتك، ثم نرتّب معًا ما نبدأ به.',
    'You get the time to tell it your own way; then we decide together where to begin.',
  ),
  text(
    'أضع الهدف معك، ونراجع التقدّم كل بضع جلسات حتى لا نسير بلا اتجاه.',
    'We set the goal together and look at how far we have come every few sessions.',
  ),
  text(
    'أستعين بتمارين بسيطة بين الجلسات، لأن أغلب التغيير يحدث في يومك المعتاد.',
    'I work with small exercises between sessions, because most change happens on ordinary days.',
  ),
  text(
    'أستند إلى أساليب أثبتت الدراسات نفعها، وأشرح لك سبب كل خطوة.',
    'I rely on methods that studies support, and I tell you the reason for every step.',
  ),
  text(
    'أهتم بما يناسب بيتك وعملك وقيمك، لا بما يصلح على الورق فقط.',
    'I care for what fits your home, your work and your values, and not only for what looks right on paper.',
  ),
];

/**
 * These speak of medicine and treatment, so aboutText draws from them for the type DOCTOR alone,
 * in place of WAYS and not in addition to it.
 */
const DOCTORS_WAYS = [
  text(
    'أشرح الخيارات كلها بهدوء، ومنها الدواء حين يفيد، ويبقى القرار لك.',
    'I explain every option calmly, medicine included where it helps, and the decision stays yours.',
  ),
  text(
    'أتابع أثر العلاج معك عن قرب، ونخفّفه حين لا تعود بحاجة إليه.',
    'I follow closely how the treatment works for you, and we reduce it as soon as you can do without.',
  ),
];

/**
 * Each of these has to make sense after every opening and every way, since the three parts are
 * drawn separately.
 */
const ENDS = [
  text('ما يُقال في الجلسة يبقى فيها.', 'What is said in a session stays there.'),
  text('لا أحكام مسبقة هنا، ولا سؤال محرج.', 'There is no judgement here, and no question is embarrassing.'),
  text('إن احتجت إلى مختص آخر فسأقولها لك بصراحة.', 'Should you need somebody else, I will tell you so.'),
  text('أهلًا بك، حتى إن لم تعرف من أين تبدأ.', 'You are welcome, even if you don’t know where to start.'),
  text('', ''),
];

function years(count: number): Text {
  // Arabic counts in several ways: 1 is "سنة", 2 is the dual "سنتين" without a digit, 3 to 10 take
  // the plural, as in "7 سنوات", and from 11 on the singular returns, as in "12 سنة". The dual has
  // the form that follows "منذ" and "خلال", the words before it in the openings; as the subject of
  // a sentence it would need another ending.
  const ar = count === 1 ? 'سنة' : count === 2 ? 'سنتين' : `${count} ${count <= 10 ? 'سنوات' : 'سنة'}`;
  // "a year" fits both openings: "for a year" and "In a year of practice".
  return text(ar, count === 1 ? 'a year' : `${count} years`);
}

/** "Anxiety" inside a sentence; "OCD" stays as it is. */
const inSentence = (name: string) => (/^[A-Z]{2}/.test(name) ? name : name[0]!.toLowerCase() + name.slice(1));

/**
 * The few fields that the text needs, so any record that has them will do. The type does not say
 * that subcategory must hold at least two entries.
 */
type Person = { _id: string; typeId: string; experience: number; subcategory: { name: Text }[] };

export function aboutText({ _id, typeId, experience, subcategory }: Person): Text {
  // The key contains the id, so it differs from one consultant to the next.
  const { oneOf } = choices(`about ${_id}`);
  const time = years(experience);
  // Only the first two subcategories are named, and further ones are ignored. The cast hides a
  // shorter list: with a single entry, second is undefined and reading second.ar throws.
  const [first, second] = subcategory.map(({ name }) => name) as [Text, Text];
  const opening = oneOf([
    text(
      `أعمل في هذا المجال منذ ${time.ar}، وتتركز جلساتي على ${first.ar} و${second.ar}.`,
      `I have worked in this field for ${time.en}. My sessions centre on ${inSentence(first.en)} and ${inSentence(second.en)}.`,
    ),
    text(
      `خلال ${time.ar} من الممارسة رافقت كثيرين في موضوعات مثل ${first.ar} و${second.ar}.`,
      `In ${time.en} of practice I have worked most on topics such as ${inSentence(first.en)} and ${inSentence(second.en)}.`,
    ),
  ]);
  const way = oneOf(typeId === DOCTOR ? DOCTORS_WAYS : WAYS);
  const end = oneOf(ENDS);
  // Runs once for each language on the same three parts, so the Arabic and the English say the
  // same thing. Drawing the parts in here instead could join an Arabic text to a different English
  // one.
  const whole = (language: keyof Text) =>
    [opening, way, end]
      .map((part) => part[language])
      .join(' ')
      .trim();
  return text(whole('ar'), whole('en'));
}

/** Reviews by their number of stars. */
export const REVIEWS: Record<number, Text[]> = {
  5: [
    text('شعرت أن أحدًا يفهمني منذ الجلسة الأولى.', 'I felt understood from the first session.'),
    text(
      'خرجت بخطة بسيطة، وبعد أسبوعين صار نومي أفضل بكثير.',
      'I left with a simple plan, and two weeks later I slept much better.',
    ),
    text(
      'إنصات حقيقي وأسئلة في مكانها. شكرًا من القلب.',
      'Real listening and the right questions. Thank you from the heart.',
    ),
    text('لأول مرة أحكي هذا الموضوع دون خوف.', 'For the first time I could talk about this without fear.'),
    text(
      'الموعد في وقته تمامًا، والشرح واضح، ولم أشعر بأي استعجال.',
      'Right on time, clearly explained, and I never felt rushed.',
    ),
    text('تحسّن الجو في بيتنا كله بعد ثلاث جلسات.', 'After three sessions our whole home feels lighter.'),
    text('التمارين بين الجلسات كانت أكثر ما أفادني.', 'The exercises between sessions helped me most.'),
    text('أنصح بالتجربة لكل من يتردد مثلما ترددت.', 'I recommend it to anyone who hesitates as I did.'),
  ],
  4: [
    text(
      'جلسة مفيدة، وتمنيت لو كانت أطول قليلًا.',
      'A helpful session. I would have liked it a little longer.',
    ),
    text(
      'أسلوب هادئ ومحترم. انقطع الاتصال مرة واحدة فقط.',
      'Calm and respectful. The connection broke only once.',
    ),
    text(
      'احتجت إلى جلستين حتى أرتاح، ثم صار الأمر أسهل.',
      'It took me two sessions to feel at ease, then it became easier.',
    ),
    text('نصائح عملية يمكن تطبيقها فعلًا.', 'Practical advice that can really be used.'),
  ],
  3: [
    text('الكلام جيد، لكني كنت أنتظر خطوات أوضح.', 'Good talk, but I expected clearer steps.'),
    text('بدأت الجلسة متأخرة عشر دقائق.', 'The session began ten minutes late.'),
  ],
  2: [text('لم أشعر أن الأسلوب يناسبني.', 'I did not feel that this way of working suits me.')],
  1: [text('انقطع الصوت كثيرًا ولم نكمل الجلسة.', 'The sound kept breaking off and we could not finish.')],
};

/**
 * This apologises and speaks of another session, so it suits a review that complains and not one
 * that praises.
 */
export const ADMIN_REPLY = text(
  'نعتذر عن هذه التجربة. تواصل معك فريقنا لتعويضك بجلسة أخرى.',
  'We are sorry about this. Our team has written to you and offered another session.',
);

/** What patients ask a consultant before they book, and the answer. */
export const QUESTIONS: [question: Text, answer: Text | undefined][] = [
  [
    text(
      'كم جلسة أحتاج عادةً حتى ألاحظ فرقًا؟',
      'How many sessions does it usually take to notice a difference?',
    ),
    text(
      'يختلف ذلك من شخص لآخر. أغلب من أتابعهم يلاحظون تغيّرًا بين الجلسة الثالثة والسادسة.',
      'It differs from person to person. Most people notice a change between the third and the sixth session.',
    ),
  ],
  [
    text(
      'هل أستطيع إبقاء الكاميرا مغلقة في الجلسة الأولى؟',
      'May I keep the camera off in the first session?',
    ),
    text('بالتأكيد. ابدأ بالطريقة التي تريحك.', 'Of course. Begin in the way that feels right for you.'),
  ],
  [
    text('هل يمكن أن تحضر زوجتي معي؟', 'Can my wife join me?'),
    text(
      'نعم، ويُفضّل أن نتحدث على انفراد أولًا لنرتّب أهداف الجلسة المشتركة.',
      'Yes. I suggest that we talk alone first, to prepare what the session together is for.',
    ),
  ],
  [
    text('ماذا أحضّر قبل الجلسة؟', 'What should I prepare before the session?'),
    text(
      'مكانًا هادئًا يكفي. وإن أحببت فاكتب سطرين عمّا يشغلك هذه الأيام.',
      'A quiet place is enough. If you like, write two lines about what is on your mind these days.',
    ),
  ],
  [text('هل تستقبلون من هم دون الثامنة عشرة؟', 'Do you see people under eighteen?'), undefined],
];

/** Lines on the pictures that consultants publish. */
export const STORY_LINES = [
  text('تنفّس ببطء. لا شيء مستعجل الآن.', 'Breathe slowly. Nothing is urgent now.'),
  text('الراحة جزء من العمل، وليست مكافأة عليه.', 'Rest is part of the work, not its reward.'),
  text('ما تشعر به مفهوم، وله اسم، وله حل.', 'What you feel makes sense, has a name, and can be helped.'),
  text('خمس دقائق مشي تكفي لبداية.', 'Five minutes of walking are enough to begin.'),
  text('لا تؤجل السؤال عن حالك.', 'Don’t put off asking how you are.'),
  text('قل لا بلطف، فهي جملة كاملة.', 'Say no kindly: it is a whole sentence.'),
  text('النوم الهادئ يبدأ قبل السرير بساعة.', 'Quiet sleep begins an hour before bed.'),
  text('طلب المساعدة قوة.', 'Asking for help is strength.'),
];

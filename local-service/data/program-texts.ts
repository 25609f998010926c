/*
 * Supplies the wording of the programs: exercises with their questions, the stages that use them,
 * and texts on goals and common questions. The small builders derive ids from the English wording,
 * so a reworded question or choice counts as a new one. Stages point to the same quiz objects that
 * are exported in the list, so an id found in a stage can be looked up there. A program takes its
 * stages from the front, one for each entry in its session counts.
 */
import { idOf, text } from '../records';

/**
 * `more` carries what a type needs besides its name: `scale` for a scale, `choices` for an MCQ,
 * nothing for a text input. It is spread last, so a key such as `name` in it would replace the one
 * above.
 */
const question = (type: 'text-input' | 'MCQ' | 'scale', ar: string, en: string, more: object = {}) => ({
  _id: idOf('question', en),
  type,
  name: text(ar, en),
  ...more,
});

/**
 * Returns an object with the single key `choices`, ready to be handed to question as `more`. The
 * ids depend on the English words alone, so the same answer under two questions would share one
 * id.
 */
const choices = (...words: [ar: string, en: string][]) => ({
  choices: words.map(([ar, en]) => ({ _id: idOf('choice', en), choice: text(ar, en) })),
});

/** Exercises; every stage of a program has its own. */
export const quizzes = [
  {
    name: text('أين أنا الآن؟', 'Where am I now?'),
    questions: [
      question('scale', 'كم كان أسبوعك ثقيلًا؟', 'How heavy was your week?', { scale: 10 }),
      question(
        'MCQ',
        'متى يزداد الأمر عليك؟',
        'When does it weigh on you most?',
        choices(
          ['في الصباح', 'In the morning'],
          ['أثناء العمل أو الدراسة', 'At work or in class'],
          ['في المساء', 'In the evening'],
          ['قبل النوم', 'Before I sleep'],
        ),
      ),
      question('text-input', 'ما أكثر ما يشغلك هذه الأيام؟', 'What is on your mind most these days?'),
    ],
  },
  {
    name: text('فكرة وبديلها', 'A thought and another way to see it'),
    questions: [
      question(
        'text-input',
        'اكتب فكرة تكررت عليك اليوم.',
        'Write down a thought that kept coming back today.',
      ),
      question('scale', 'إلى أي حد تصدّقها الآن؟', 'How far do you believe it now?', { scale: 10 }),
      question('text-input', 'ماذا تقول لصديق يفكر بهذا؟', 'What would you say to a friend who thinks this?'),
    ],
  },
  {
    name: text('خطوتي القادمة', 'My next step'),
    questions: [
      question(
        'MCQ',
        'بأي خطوة تبدأ؟',
        'Which step comes first?',
        choices(
          ['مشي قصير كل يوم', 'A short walk every day'],
          ['مكالمة مع شخص أرتاح إليه', 'A call to somebody I trust'],
          ['ساعة بلا هاتف قبل النوم', 'An hour without the phone before sleep'],
        ),
      ),
      question('scale', 'كم أنت مستعد لها؟', 'How ready are you for it?', { scale: 5 }),
    ],
  },
].map((quiz) => ({ _id: idOf('quiz', quiz.name.en), ...quiz }));

/**
 * Picks the quizzes by position, so a new one belongs at the end of the list: put first, it would
 * become `start` and shift the others by one stage. The `!` at each use only satisfies the
 * compiler and checks nothing at run time.
 */
const [start, thought, step] = quizzes;

/** The stages of a program, in this order. Short programs end earlier. */
export const stages = [
  {
    name: text('فهم ما يحدث', 'Understanding what happens'),
    quizzes: [start!],
    tracks: [text('تنفّس مع العدّ', 'Breathing by counting')],
  },
  {
    name: text('تهدئة الجسد', 'Calming the body'),
    quizzes: [],
    tracks: [text('جولة في الجسد', 'A walk through the body'), text('مكان آمن', 'A safe place')],
  },
  { name: text('أفكار أرحم', 'Kinder thoughts'), quizzes: [thought!], tracks: [] },
  {
    name: text('خطوات كل يوم', 'Steps for every day'),
    quizzes: [step!],
    tracks: [text('مساء هادئ', 'A quiet evening')],
  },
];

/**
 * These entries carry no id and name no program, unlike the quizzes, which are referred to by id.
 */
export const goals = [
  {
    title: text('تفهم ما يحدث لك', 'Understand what happens to you'),
    subTitle: text(
      'أسماء واضحة لما تشعر به، وما الذي يغذّيه.',
      'Clear names for what you feel and what feeds it.',
    ),
  },
  {
    title: text('تهدأ حين تحتاج', 'Calm down when you need to'),
    subTitle: text('تمارين قصيرة تصلح للبيت وللعمل.', 'Short exercises that work at home and at work.'),
  },
  {
    title: text('تثبّت عادة جديدة', 'Keep a new habit'),
    subTitle: text('خطوة صغيرة كل أسبوع نتابعها معًا.', 'One small step a week, which we follow together.'),
  },
];

/**
 * Fixed wording that is not derived from any data. If the rules for booking or for opening the
 * exercises change, these answers have to be changed by hand.
 */
export const faq = [
  {
    title: text('متى يبدأ البرنامج؟', 'When does the program begin?'),
    answer: text(
      'مع أول جلسة تحجزها. التمارين والصوتيات مفتوحة لك من لحظة الاشتراك.',
      'With the first session that you book. Exercises and recordings are open as soon as you join.',
    ),
  },
  {
    title: text('هل أستطيع تغيير المختص؟', 'Can I change the specialist?'),
    answer: text(
      'نعم، تواصل معنا وننقل جلساتك المتبقية إلى مختص آخر.',
      'Yes. Write to us and we move your remaining sessions to somebody else.',
    ),
  },
  {
    title: text('كم من الوقت يحتاج كل أسبوع؟', 'How much time does it take each week?'),
    answer: text(
      'جلسة واحدة، وربع ساعة للتمارين.',
      'One session, and a quarter of an hour for the exercises.',
    ),
  },
];

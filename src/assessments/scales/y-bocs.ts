import { type LocalText } from '@/server/app-types';
import { compulsionTimes, obsessionTimes, saveObsessions } from '@/server/assessments';
import { type Choice, type Question, inBoth, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

/** The answers to one question, from the easiest to the hardest. */
const ask = (key: string, text: LocalText, labels: LocalText[]): Question => ({
  key,
  text,
  choices: labels.map((label, value): Choice => ({
    label,
    value,
    codes: [obsessionTimes[value]!, compulsionTimes[value]!],
  })),
});

const none: LocalText = { ar: 'لا شيء', en: 'None' };

const hours: LocalText[] = [
  none,
  { ar: 'أقل من ساعة في اليوم', en: 'Less than 1 hour a day' },
  { ar: 'من ساعة إلى 3 ساعات في اليوم', en: '1 to 3 hours a day' },
  { ar: 'أكثر من 3 ساعات وحتى 8 ساعات في اليوم', en: 'More than 3 and up to 8 hours a day' },
  { ar: 'أكثر من 8 ساعات في اليوم', en: 'More than 8 hours a day' },
];

const interference: LocalText[] = [
  none,
  {
    ar: 'تعيقني قليلًا، لكن أدائي بوجه عام لا يتأثر',
    en: 'Slight interference, but I manage as usual overall',
  },
  {
    ar: 'تعيقني بوضوح، وما زلت أتدبر أمري',
    en: 'Definite interference, but still manageable',
  },
  { ar: 'تضر بأدائي كثيرًا', en: 'Substantial impairment' },
  { ar: 'تمنعني من أداء ما عليّ', en: 'Incapacitating: I can’t do what I need to' },
];

/** Obsessive thoughts first, then what somebody feels they must do. */
export const yBocs: ScaleContents = {
  kind: 'ocd-test',
  lead: { ar: 'فكّر في الأسبوع الماضي.', en: 'Think of the past week.' },
  questions: [
    ask(
      'timeOccupiedByObsessiveThoughts',
      {
        ar: 'كم من وقتك تشغله أفكار أو صور ملحّة تعود إليك رغمًا عنك؟',
        en: 'How much of your time is occupied by obsessive thoughts: ideas or images that keep coming back against your will?',
      },
      hours,
    ),
    ask(
      'obsessiveThoughtsInterfereWithYourWork_School_Social',
      {
        ar: 'إلى أي حد تعيقك هذه الأفكار في عملك أو دراستك أو حياتك مع الناس؟',
        en: 'How much do these thoughts interfere with your work, school or social life?',
      },
      interference,
    ),
    ask(
      'distressDoYourThoughtsCauseYou',
      {
        ar: 'كم تسبب لك هذه الأفكار من الضيق؟',
        en: 'How much distress do these thoughts cause you?',
      },
      [
        none,
        { ar: 'ضيق خفيف لا يزعجني كثيرًا', en: 'Mild: not too disturbing' },
        { ar: 'ضيق مزعج، لكنني أحتمله', en: 'Moderate: disturbing, but still manageable' },
        { ar: 'ضيق شديد ومزعج جدًا', en: 'Severe: very disturbing' },
        { ar: 'ضيق شبه دائم يشلّني', en: 'Extreme: nearly constant and disabling' },
      ],
    ),
    ask(
      'effortYouMakeToRresistThoughts',
      {
        ar: 'كم تحاول أن تقاوم هذه الأفكار أو تصرف انتباهك عنها؟',
        en: 'How much of an effort do you make to resist these thoughts or to turn your attention away?',
      },
      [
        {
          ar: 'أقاومها دائمًا، أو لا تحتاج إلى مقاومة',
          en: 'I try to resist all the time, or there is little to resist',
        },
        { ar: 'أقاومها معظم الوقت', en: 'I try to resist most of the time' },
        { ar: 'أبذل بعض الجهد لمقاومتها', en: 'I make some effort to resist' },
        {
          ar: 'أستسلم لها كلها تقريبًا، مع بعض التردد',
          en: 'I give in to nearly all of them, with some reluctance',
        },
        { ar: 'أستسلم لها تمامًا', en: 'I give in to all of them completely' },
      ],
    ),
    ask(
      'controlOverYourObsessiveThoughts',
      {
        ar: 'إلى أي حد تسيطر على هذه الأفكار؟',
        en: 'How much control do you have over these thoughts?',
      },
      [
        { ar: 'سيطرة كاملة', en: 'Complete control' },
        {
          ar: 'أستطيع غالبًا أن أوقفها أو أصرفها بشيء من الجهد والتركيز',
          en: 'I can usually stop or divert them with some effort and concentration',
        },
        { ar: 'أستطيع أحيانًا أن أوقفها أو أصرفها', en: 'I can sometimes stop or divert them' },
        {
          ar: 'نادرًا ما أنجح في إيقافها أو إبعادها',
          en: 'I rarely succeed in stopping or dismissing them',
        },
        {
          ar: 'لا سيطرة لي عليها، ونادرًا ما أصرف انتباهي عنها ولو للحظة',
          en: 'No control: I can rarely turn away from them even for a moment',
        },
      ],
    ),
    ask(
      'timeSpendPerformingCompulsiveBehaviors',
      {
        ar: 'كم من وقتك تقضيه في أفعال قهرية، أي أفعال تشعر أن عليك تكرارها كالغسل أو التأكد أو العدّ؟',
        en: 'How much time do you spend on compulsive behaviours: things you feel you must repeat, such as washing, checking or counting?',
      },
      hours,
    ),
    ask(
      'compulsiveBehaviorsInterfereWithYourWorkSchoolSocial',
      {
        ar: 'إلى أي حد تعيقك هذه الأفعال في عملك أو دراستك أو حياتك مع الناس؟',
        en: 'How much do these behaviours interfere with your work, school or social life?',
      },
      interference,
    ),
    ask(
      'preventedFromPperformingYourCompulsion',
      {
        ar: 'كم ستشعر بالقلق لو مُنعت من القيام بهذه الأفعال؟',
        en: 'How anxious would you become if you were prevented from performing these behaviours?',
      },
      [
        { ar: 'لن أقلق', en: 'Not at all' },
        { ar: 'سأقلق قليلًا', en: 'Only slightly anxious' },
        {
          ar: 'سيزداد قلقي، لكنني سأحتمله',
          en: 'My anxiety would mount, but stay manageable',
        },
        {
          ar: 'سيزداد قلقي كثيرًا ويزعجني جدًا',
          en: 'A strong and very disturbing increase in anxiety',
        },
        {
          ar: 'سيشلّني القلق من أي محاولة لمنعي',
          en: 'Any attempt to change them would cause overwhelming anxiety',
        },
      ],
    ),
    ask(
      'effortDoYouMakeToResistTheCompulsions',
      {
        ar: 'كم تحاول أن تقاوم هذه الأفعال؟',
        en: 'How much of an effort do you make to resist these behaviours?',
      },
      [
        {
          ar: 'أقاومها دائمًا، أو لا تحتاج إلى مقاومة',
          en: 'I try to resist all the time, or there is little to resist',
        },
        { ar: 'أقاومها معظم الوقت', en: 'I try to resist most of the time' },
        { ar: 'أبذل بعض الجهد لمقاومتها', en: 'I make some effort to resist' },
        {
          ar: 'أقوم بها كلها تقريبًا دون مقاومة، مع بعض التردد',
          en: 'I give in to nearly all of them, with some reluctance',
        },
        { ar: 'أقوم بها كلها دون أي مقاومة', en: 'I give in to all of them completely' },
      ],
    ),
    ask(
      'driveToPerformTheCompulsiveBehavior',
      {
        ar: 'إلى أي حد تسيطر على رغبتك الملحّة في القيام بهذه الأفعال؟',
        en: 'How much control do you have over the drive to perform these behaviours?',
      },
      [
        { ar: 'سيطرة كاملة', en: 'Complete control' },
        {
          ar: 'أشعر بالإلحاح، لكنني أسيطر عليه غالبًا',
          en: 'I feel the pressure, but can usually control it',
        },
        {
          ar: 'الإلحاح قوي، ولا أسيطر عليه إلا بصعوبة',
          en: 'The pressure is strong, and I can control it only with difficulty',
        },
        {
          ar: 'الإلحاح قوي جدًا، وأستطيع أن أؤجل الفعل فقط لا أن أتركه',
          en: 'The drive is very strong: I can only delay the behaviour, not leave it out',
        },
        {
          ar: 'لا سيطرة لي، ونادرًا ما أستطيع تأجيل الفعل ولو للحظة',
          en: 'No control: I can rarely delay the behaviour even for a moment',
        },
      ],
    ),
  ],
  bands: {
    VeryMildOCD: {
      below: 8,
      name: { ar: 'أعراض قليلة جدًا', en: 'Very few symptoms' },
      description: {
        ar: [
          'تشير إجاباتك إلى أعراض وسواس قهري قليلة جدًا أو معدومة. الأفكار المزعجة والرغبة في التأكد تمر على معظم الناس.',
          'لا يلزمك شيء الآن. وإن لاحظت لاحقًا أنها تأخذ من وقتك أكثر، فأعد المقياس أو تحدث مع مختص.',
        ].join('\n'),
        en: [
          'Your answers show very few signs of obsessive-compulsive disorder, or none. Unwanted thoughts and the wish to check things happen to most people.',
          'There is nothing you need to do now. If you notice later that they take more of your time, take this assessment again or talk to a specialist.',
        ].join('\n'),
      },
    },
    MildOCD: {
      below: 16,
      name: { ar: 'وسواس قهري خفيف', en: 'Mild symptoms' },
      description: {
        ar: [
          'تشير إجاباتك إلى أعراض خفيفة. ما زلت تتدبر يومك، لكن هذه الأفكار والأفعال تأخذ منك وقتًا وجهدًا.',
          'مجرد ظهور الفكرة لا يعني أنك تريدها أو أنها صحيحة. إن بدأت التعامل معها مبكرًا كان أسهل، والمختص يدربك على طرق أثبتت فائدتها.',
        ].join('\n'),
        en: [
          'Your answers show mild symptoms. You still manage your day, but these thoughts and behaviours cost you time and effort.',
          'Having a thought doesn’t mean that you want it or that it is true. It is easier to deal with early on, and a specialist can practise ways with you that are known to help.',
        ].join('\n'),
      },
    },
    ModerateOCD: {
      below: 24,
      name: { ar: 'وسواس قهري متوسط', en: 'Moderate symptoms' },
      description: {
        ar: [
          'تشير إجاباتك إلى أعراض متوسطة تؤثر في يومك. ليس هذا خطأك ولا ضعفًا في إرادتك أو إيمانك، فالوسواس القهري معروف وله علاج فعال.',
          'ننصحك بجلسة مع مختص له خبرة بالوسواس القهري. هذه النتيجة ليست تشخيصًا.',
        ].join('\n'),
        en: [
          'Your answers show moderate symptoms that affect your day. This is not your fault, nor a lack of will or faith: obsessive-compulsive disorder is well known and can be treated effectively.',
          'We suggest a session with a specialist who has experience with it. This result is not a diagnosis.',
        ].join('\n'),
      },
    },
    SevereOCD: {
      below: 32,
      name: { ar: 'وسواس قهري شديد', en: 'Severe symptoms' },
      description: {
        ar: [
          'تشير إجاباتك إلى أعراض شديدة تأخذ جزءًا كبيرًا من يومك. هذا مرهق حقًا، وكثيرون ممن عاشوه تحسنوا بالعلاج.',
          'ننصحك بأن تتحدث مع مختص في أقرب وقت. العلاج النفسي، ومعه الدواء أحيانًا، يعيد إليك وقتك شيئًا فشيئًا. هذه النتيجة ليست تشخيصًا.',
        ].join('\n'),
        en: [
          'Your answers show severe symptoms that take up a large part of your day. That is truly exhausting, and many who have lived with it got better with treatment.',
          'We suggest talking to a specialist soon. Therapy, sometimes together with medication, gives you back your time step by step. This result is not a diagnosis.',
        ].join('\n'),
      },
    },
    ExtremeOCD: {
      name: { ar: 'وسواس قهري شديد جدًا', en: 'Extreme symptoms' },
      description: {
        ar: [
          'تشير إجاباتك إلى أعراض شديدة جدًا تكاد تملأ يومك. لا ينبغي أن تواجه هذا وحدك، والعلاج يساعد في هذه الحالة أيضًا.',
          'تحدث اليوم مع مختص أو طبيب نفسي، واطلب من شخص قريب أن يعينك على حجز الموعد إن صعب عليك ذلك. هذه النتيجة ليست تشخيصًا، لكنها سبب كافٍ لطلب المساعدة الآن.',
        ].join('\n'),
        en: [
          'Your answers show extreme symptoms that nearly fill your day. You shouldn’t face this alone, and treatment helps here too.',
          'Talk to a specialist or a psychiatrist today, and ask somebody close to help you book if that feels too hard. This result is not a diagnosis, but it is reason enough to ask for help now.',
        ].join('\n'),
      },
    },
  },
  maximum: 41,
  ringColor: 'CyanBase',
  reference: {
    text: inBoth(
      'Goodman WK, Price LH, Rasmussen SA, et al.: “The Yale-Brown Obsessive Compulsive Scale.” Arch Gen Psychiatry 46:1006-1011, 1989',
    ),
    isNamedFirst: true,
    isEnglish: true,
  },
  invitation: {
    ar: 'أفكار تتكرر وأفعال يصعب تركها: مقياس يبيّن كم تأخذ من اليوم.',
    en: 'Thoughts that come back, things that are hard to leave undone: this assessment shows how much of the day they take.',
  },
  shared: {
    ar: 'أجريت مقياس الوسواس القهري في هالفيو، ونتيجتي:',
    en: 'I took the obsessive-compulsive assessment on Halvio. My result:',
  },
  save: saveObsessions,
};

const MyY_BOCS = questionsOf(yBocs);
export default MyY_BOCS;

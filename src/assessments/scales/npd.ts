/*
 * Builds a questionnaire of sixteen either-or questions as plain data and turns it into the
 * default export. Each call of `pair` makes one question whose two choices carry 1 or 0, so the
 * highest total is 16, the figure in `maximum`. A total is matched against the bands in the order
 * they are written, and the first that fits wins: 0 to 5 is low, 6 to 11 average, and 12 or more
 * falls to the last band, which has no limit. The named export serves lookups by `kind`, which
 * yield the wording and the ring, while the default export is made from the same object.
 */
import { type LocalText } from '@/server/app-types';
import { setNpdScale } from '@/server/assessments';
import { type Question, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

/** Two statements to choose from. The first one counts; it doesn't always stand first, or it would give itself away. */
const pair = (key: string, counts: LocalText, other: LocalText, isTurned = false): Question => {
  // The points sit on the statements themselves, not on their places, so the order can change
  // later without touching the score. One question adds at most 1, which ties the number of
  // questions to `maximum`: a seventeenth pair would need `maximum: 17`, or a full total would
  // overfill the ring. With 16, a total of 8 gives 8 / 16 * 0.5 = 0.25, half of the visible arc.
  // The limits of the bands are counted in the same points and would have to be weighed again too.
  const choices = [
    { value: 1, label: counts },
    { value: 0, label: other },
  ];
  // `toReversed` returns a new array and leaves `choices` as it was; each label keeps its value on
  // the way. For 'praise', which is turned, the choice worth 0 comes first and the one worth 1
  // second; for 'attention' it is the other way round. Eight of the sixteen pairs are turned, so
  // somebody who took the upper statement throughout would reach 8, an average result, and not an
  // extreme one. A new pair should keep that balance. Swapping the two statements in a call is no
  // substitute for `isTurned`: it would give the point to the wrong one.
  return { key, choices: isTurned ? choices.toReversed() : choices };
};

/** Narcissistic traits: one point for each statement that shows one. */
export const npd: ScaleContents = {
  kind: 'npd-test',
  heading: { ar: 'أي العبارتين أقرب إليك؟', en: 'Which of the two is closer to you?' },
  questions: [
    pair(
      'attention',
      {
        ar: 'حين أكون بين الناس أحرص على أن ينتبهوا إليّ.',
        en: 'Among people I make sure that I am noticed.',
      },
      { ar: 'لا يزعجني أن أبقى بعيدًا عن الأنظار.', en: 'I don’t mind staying in the background.' },
    ),
    pair(
      'praise',
      {
        ar: 'أفقد اهتمامي بما أفعله إن لم يمدحني أحد.',
        en: 'I lose interest in what I do if nobody praises it.',
      },
      { ar: 'أستمتع بما أفعله وإن لم يلاحظه أحد.', en: 'I enjoy what I do even if nobody notices.' },
      true,
    ),
    pair(
      'uniqueness',
      { ar: 'أنا من طينة مختلفة عن معظم الناس.', en: 'I am made of different stuff from most people.' },
      {
        ar: 'أنا كغيري من الناس، لي نقاط قوة ونقاط ضعف.',
        en: 'Like everybody else, I have strengths and weaknesses.',
      },
      true,
    ),
    pair(
      'leading',
      { ar: 'تسير الأمور جيدًا حين أقرر أنا.', en: 'Things go well when I am the one who decides.' },
      { ar: 'تسير الأمور جيدًا حين نقرر معًا.', en: 'Things go well when we decide together.' },
    ),
    pair(
      'deserving',
      { ar: 'أستحق أكثر مما يحصل عليه غيري.', en: 'I deserve more than others get.' },
      { ar: 'أستحق ما يستحقه غيري.', en: 'I deserve what others deserve.' },
      true,
    ),
    pair(
      'influence',
      { ar: 'أعرف كيف أجعل الناس يفعلون ما أريد.', en: 'I know how to get people to do what I want.' },
      {
        ar: 'لا أرتاح حين أدفع أحدًا إلى ما لا يريده.',
        en: 'I feel uneasy when I talk somebody into something.',
      },
    ),
    pair(
      'mistakes',
      {
        ar: 'حين يسوء أمر ما، يكون السبب غالبًا شخصًا آخر.',
        en: 'When something goes wrong, it is mostly because of somebody else.',
      },
      {
        ar: 'حين يسوء أمر ما، أنظر أولًا إلى دوري فيه.',
        en: 'When something goes wrong, I look at my own part first.',
      },
    ),
    pair(
      'criticism',
      { ar: 'من ينتقدني لا يفهمني في الغالب.', en: 'People who criticise me mostly don’t understand me.' },
      {
        ar: 'النقد يضايقني أحيانًا، لكنني أتعلم منه.',
        en: 'Criticism can hurt, but I learn from it.',
      },
      true,
    ),
    pair(
      'fame',
      { ar: 'سيأتي يوم يعرف فيه الجميع اسمي.', en: 'One day everybody will know my name.' },
      { ar: 'لا أحتاج إلى الشهرة كي أرضى عن نفسي.', en: 'I don’t need to be known to be content.' },
      true,
    ),
    pair(
      'listening',
      { ar: 'أملّ بسرعة من مشكلات الآخرين.', en: 'Other people’s problems soon bore me.' },
      { ar: 'أصغي باهتمام لمن يحدثني عن مشكلته.', en: 'I like to listen when somebody has a problem.' },
    ),
    pair(
      'rules',
      {
        ar: 'لا بأس في أن أستثني نفسي من القواعد.',
        en: 'It is fine for me to be an exception to the rules.',
      },
      { ar: 'القواعد تسري عليّ كما تسري على غيري.', en: 'The rules hold for me as they do for others.' },
      true,
    ),
    pair(
      'othersSuccess',
      {
        ar: 'حين ينجح غيري، أفكر في أنني كنت أولى بالنجاح.',
        en: 'When others succeed, I think that I deserved it more.',
      },
      { ar: 'أفرح من قلبي حين ينجح غيري.', en: 'When others succeed, I am honestly happy for them.' },
    ),
    pair(
      'display',
      { ar: 'أحب أن يرى الناس أفضل ما أملك.', en: 'I like people to see the best of what I own.' },
      { ar: 'لا يهمني إن لاحظ الناس ما أملك.', en: 'I don’t care whether people notice what I own.' },
      true,
    ),
    pair(
      'conversation',
      {
        ar: 'قصصي أكثر تشويقًا من قصص غيري في الغالب.',
        en: 'My stories are mostly more interesting than those of others.',
      },
      {
        ar: 'أحب سماع قصص غيري كما أحب رواية قصصي.',
        en: 'I like to hear the stories of others as much as to tell mine.',
      },
    ),
    pair(
      'learning',
      { ar: 'قليلون هم من أتعلم منهم شيئًا.', en: 'There are few people whom I can learn from.' },
      { ar: 'أتعلم شيئًا من كل شخص تقريبًا.', en: 'I can learn something from almost everybody.' },
      true,
    ),
    pair(
      'apology',
      { ar: 'نادرًا ما يكون لديّ ما أعتذر عنه.', en: 'I seldom have anything to apologise for.' },
      { ar: 'حين أجرح أحدًا أعتذر منه.', en: 'When I have hurt somebody, I apologise.' },
    ),
  ],
  bands: {
    lowProbability: {
      below: 6,
      name: { ar: 'سمات نرجسية قليلة', en: 'Few narcissistic traits' },
      nameInLists: { ar: 'سمات قليلة', en: 'Few traits' },
      description: {
        ar: 'تشير إجاباتك إلى سمات نرجسية قليلة: تنظر إلى نفسك وإلى الآخرين بتوازن. ولا تنسَ أن حاجاتك تستحق الاهتمام مثل حاجات غيرك.',
        en: 'Your answers show few narcissistic traits: you look at yourself and at others in a balanced way. Remember that your own needs count as much as those of others.',
      },
    },
    averageProbability: {
      below: 12,
      name: { ar: 'بعض السمات النرجسية', en: 'Some narcissistic traits' },
      nameInLists: { ar: 'بعض السمات', en: 'Some traits' },
      description: {
        ar: 'تشير إجاباتك إلى بعض السمات النرجسية، وهي موجودة لدى كثير من الناس. الثقة بالنفس قوة ما دامت تترك مكانًا للآخرين. جرّب في حديثك القادم أن تسأل أكثر مما تتكلم عن نفسك.',
        en: 'Your answers show some narcissistic traits, as many people have them. Confidence is a strength as long as it leaves room for others. In your next conversation, try to ask more than you tell.',
      },
    },
    highProbability: {
      name: { ar: 'سمات نرجسية كثيرة', en: 'Many narcissistic traits' },
      nameInLists: { ar: 'سمات كثيرة', en: 'Many traits' },
      description: {
        ar: 'تشير إجاباتك إلى سمات نرجسية كثيرة. هذا ليس تشخيصًا ولا حكمًا عليك؛ فكثيرًا ما تقف خلف هذه السمات حاجة إلى التقدير والأمان. وإذا تكررت الخلافات مع من تحب أو آلمك النقد كثيرًا، فيمكن لمختص أن يساعدك على فهم ذلك وتغييره.',
        en: 'Your answers show many narcissistic traits. This is neither a diagnosis nor a verdict on you: behind such traits there is often a need for recognition and safety. If you keep falling out with people you love, or criticism hurts you a lot, a specialist can help you understand and change that.',
      },
    },
  },
  maximum: 16,
  ringColor: 'BlueBase',
  isCentred: true,
  reference: {
    text: {
      ar: 'تتبع هذه الأداة مقياس Raskin & Terry (1988)',
      en: 'According to the scale of Raskin & Terry (1988)',
    },
  },
  invitation: {
    ar: 'كيف ترى نفسك بين الآخرين؟ مقياس قصير للشخصية النرجسية.',
    en: 'How do you see yourself beside others? A short assessment of the narcissistic personality.',
  },
  shared: {
    ar: 'أجريت مقياس الشخصية النرجسية في هالفيو، ونتيجتي:',
    en: 'I took the narcissistic personality assessment on Halvio. My result:',
  },
  save: setNpdScale,
};

/**
 * This runs once, when the module is loaded, and has to stay below `npd`: a `const` can't be read
 * before its own line has run. Since it is made here and not on each use, whoever imports the
 * default gets the same value each time. Texts, bands and `save` all travel inside the one object,
 * so a change to the questionnaire belongs there and needs nothing here.
 */
const NPD = questionsOf(npd);
export default NPD;

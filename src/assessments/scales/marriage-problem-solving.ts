/*
 * Holds the wording, answers and result bands of a questionnaire on how a couple settles
 * disagreements, and turns them into the value that the module exports by default. The statements
 * go through ask together with one shared list of answers, and what comes back becomes the
 * questions of the exported contents object. That object also carries the limits and advice for
 * each band, the highest total and the server call passed on as save. Everything is put together
 * once, when the module loads, so the constants have to stand above the object that reads them.
 * The two lowest bands end with the same paragraph about fear and harm, whose phone number comes
 * from the shared help lines in both languages.
 */
import { setMarriageProblemSolving } from '@/server/assessments';
import { helpLines } from '@/shared/help-lines';
import { ask, type Choice, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

/**
 * The same three answers serve all 24 statements, so a total runs from 24 (all 1) to 72 (all 3).
 * No statement has values of its own, which means that one worded the other way round, such as “We
 * shout”, would raise the total when it should lower it. Keep the values rising from 1 to 3: the
 * band limits and maximum are built on them. The label for 1 is also quoted word for word, in
 * Arabic and in English, in the advice of the average band, so a new wording here has to be copied
 * there.
 */
const applies: Choice[] = [
  { value: 1, label: { ar: 'لا ينطبق', en: 'Doesn’t apply' } },
  { value: 2, label: { ar: 'ينطبق نادرًا', en: 'Rarely applies' } },
  { value: 3, label: { ar: 'ينطبق دائمًا', en: 'Always applies' } },
];

/**
 * Somebody who is afraid at home has no disagreement to settle, and advice on talking could put them in
 * danger.
 */
const ifAfraid = {
  ar: `وإن كنت تخاف من شريكك أو تتعرض للأذى، فالأمر أكبر من خلاف، وليس ذنبك. في السعودية يسمعك برنامج الأمان الأسري على ${helpLines.familySafety.number}، وفي الخطر اتصل برقم الطوارئ في بلدك.`,
  en: `If you’re afraid of your partner or being hurt, this is more than a disagreement, and it isn’t your fault. In Saudi Arabia the National Family Safety Program listens on ${helpLines.familySafety.number}. In danger, call the emergency number of your country.`,
};

/** How a couple finds its way out of a disagreement. Agreeing always speaks for them. */
export const marriageProblemSolving: ScaleContents = {
  kind: 'marriage-problem-solving-test',
  lead: {
    ar: 'عندما تختلف مع شريكك، هل ينطبق عليكما ما يلي؟',
    en: 'When you and your partner disagree, does this apply to you?',
  },
  questions: ask(
    {
      chooseAGoodTime: {
        ar: 'نختار وقتًا مناسبًا لنتحدث عن المشكلة',
        en: 'We choose a good time to talk about the problem',
      },
      agreeWhatItIsAbout: {
        ar: 'نتفق أولًا على ما هي المشكلة',
        en: 'First we agree on what the problem is',
      },
      oneThingAtATime: {
        ar: 'نتحدث عن أمر واحد في كل مرة',
        en: 'We talk about one thing at a time',
      },
      listenToTheEnd: {
        ar: 'أستمع إلى شريكي حتى ينهي كلامه',
        en: 'I let my partner finish',
      },
      amListenedTo: { ar: 'يستمع شريكي إليّ حتى أنهي كلامي', en: 'My partner lets me finish' },
      sayWhatIFeel: {
        ar: 'أقول ما أشعر به بدل أن ألوم',
        en: 'I say how I feel instead of blaming',
      },
      askWhatWasMeant: {
        ar: 'أسأل شريكي عمّا يقصده قبل أن أحكم',
        en: 'I ask my partner what was meant before I judge',
      },
      seeTheOtherSide: {
        ar: 'أحاول أن أرى الأمر كما يراه شريكي',
        en: 'I try to see it the way my partner does',
      },
      talkWithoutShouting: { ar: 'نتحدث دون صراخ', en: 'We talk without shouting' },
      talkWithoutInsults: {
        ar: 'نختلف دون إهانة أو سخرية',
        en: 'We disagree without insults or mockery',
      },
      feelSafeToDisagree: {
        ar: 'أشعر بالأمان عندما أخالف شريكي الرأي',
        en: 'I feel safe when I disagree with my partner',
      },
      takeABreak: {
        ar: 'إن احتدّ النقاش توقفنا قليلًا، ثم عدنا إليه',
        en: 'When it gets heated we take a break, and then come back to it',
      },
      leaveThePastAlone: {
        ar: 'نترك الخلافات القديمة جانبًا',
        en: 'We leave old quarrels out of it',
      },
      admitMyPart: {
        ar: 'يعترف كلٌّ منا بنصيبه من المشكلة',
        en: 'Each of us admits our own part in it',
      },
      apologise: { ar: 'يعتذر من أخطأ منّا', en: 'Whoever was wrong says sorry' },
      thinkOfSeveralWays: {
        ar: 'نفكر في أكثر من حل',
        en: 'We think of more than one way out',
      },
      chooseTogether: { ar: 'نختار الحل معًا', en: 'We choose the solution together' },
      meetHalfway: {
        ar: 'يتنازل كلٌّ منا قليلًا',
        en: 'Each of us gives way a little',
      },
      respectANo: {
        ar: 'نحترم كلمة «لا» من أيٍّ منا',
        en: 'We respect a “no” from either of us',
      },
      keepWhatWeAgreed: {
        ar: 'نلتزم بما اتفقنا عليه',
        en: 'We keep to what we’ve agreed',
      },
      lookBackLater: {
        ar: 'نعود بعد مدة لنرى إن كان الحل يناسبنا',
        en: 'Some time later we look whether the solution suits us',
      },
      keepChildrenOutOfIt: {
        ar: 'لا نطلب من الأبناء أو الأهل أن ينحازوا إلى أحدنا',
        en: 'We don’t ask children or relatives to take sides',
      },
      seekHelpTogether: {
        ar: 'إن لم نصل إلى حل، طلبنا مساعدة من نثق به',
        en: 'If we find no way out, we ask somebody we trust for help',
      },
      comeCloseAgain: {
        ar: 'نعود إلى المودة بعد الخلاف',
        en: 'Afterwards we are close again',
      },
    },
    applies,
  ),
  bands: {
    marriageProblemSolvingVeryLowProbability: {
      below: 37,
      name: { ar: 'صعوبة كبيرة في حل الخلافات', en: 'Great difficulty settling disagreements' },
      nameInLists: { ar: 'صعوبة كبيرة', en: 'Great difficulty' },
      description: {
        ar: [
          'تقول إجاباتك إن الخلافات بينكما تبقى غالبًا بلا حل، وهذا متعب لمن يعيشه.',
          'لا تحتاج إلى أن تصلح كل شيء وحدك. جلسة مع مختص في العلاقات الزوجية، معًا أو وحدك، بداية جيدة.',
          ifAfraid.ar,
        ].join('\n'),
        en: [
          'Your answers say that disagreements between you mostly stay unsettled, and that is exhausting to live with.',
          'You don’t have to mend it all by yourself. A session with a couples specialist, together or alone, is a good beginning.',
          ifAfraid.en,
        ].join('\n'),
      },
    },
    marriageProblemSolvingLowProbability: {
      below: 48,
      name: { ar: 'صعوبة في حل الخلافات', en: 'Difficulty settling disagreements' },
      nameInLists: { ar: 'بعض الصعوبة', en: 'Some difficulty' },
      description: {
        ar: [
          'تجدان طريقكما أحيانًا، لكن كثيرًا من الخلافات يتكرر أو يُترك بلا حل.',
          'اتفقا على أمر واحد تجربانه في الخلاف القادم: أن ينهي كلٌّ منكما كلامه، أو أن تتوقفا قليلًا عندما يحتدّ النقاش. وإن بقي الأمر صعبًا، فمختص في العلاقات الزوجية يساعدكما.',
          ifAfraid.ar,
        ].join('\n'),
        en: [
          'Sometimes you find your way, but many disagreements come back or are left unsettled.',
          'Agree on one thing to try next time: that each of you may finish, or that you take a break when it gets heated. If it stays hard, a couples specialist can help you both.',
          ifAfraid.en,
        ].join('\n'),
      },
    },
    marriageProblemSolvingAverageProbability: {
      below: 62,
      name: { ar: 'قدرة متوسطة على حل الخلافات', en: 'Fair at settling disagreements' },
      nameInLists: { ar: 'قدرة متوسطة', en: 'Fair' },
      description: {
        ar: [
          'لديكما ما تبنيان عليه: تحلّان خلافات كثيرة معًا، ويبقى بعضها عالقًا.',
          'تذكّر ما أجبت عنه بـ«لا ينطبق»، وتحدثا عنه في وقت هادئ، لا في أثناء الخلاف. وإن كان أحدكما لا يشعر بالأمان عندما يختلف مع الآخر، فابدأ بهذا قبل غيره، مع مختص.',
        ].join('\n'),
        en: [
          'You have something to build on: you settle many disagreements together, and some remain.',
          'Think back to what you answered with “doesn’t apply”, and talk about it at a quiet moment, not in the middle of a quarrel. If one of you doesn’t feel safe to disagree, begin with that, and with a specialist.',
        ].join('\n'),
      },
    },
    marriageProblemSolvingHighProbability: {
      name: { ar: 'قدرة جيدة على حل الخلافات', en: 'Good at settling disagreements' },
      nameInLists: { ar: 'قدرة جيدة', en: 'Good' },
      description: {
        ar: [
          'تقول إجاباتك إنكما تختلفان باحترام، وتصلان غالبًا إلى ما يناسبكما.',
          'حافظا على ذلك: اشكر شريكك عندما يستمع إليك، ولا تؤجلا الأمور الصغيرة حتى تكبر.',
        ].join('\n'),
        en: [
          'Your answers say that you disagree with respect, and mostly arrive at something that suits you both.',
          'Keep it that way: thank your partner for listening, and don’t put off small things until they grow.',
        ].join('\n'),
      },
    },
  },
  maximum: 72,
  ringColor: '#E53068',
  invitation: {
    ar: 'كل زوجين يختلفان. مقياس يبيّن كيف يجدان طريقهما معًا.',
    en: 'Every couple disagrees. This assessment shows how the two find their way out.',
  },
  shared: {
    ar: 'أجريت مقياس حل المشكلات الزوجية في هالفيو، ونتيجتي:',
    en: 'I took the marriage problem-solving assessment on Halvio. My result:',
  },
  save: setMarriageProblemSolving,
};

/**
 * With the answers added up, a total is 48 plus the number of 3s minus the number of 1s. Answering
 * 2 throughout gives exactly 48, which is not below 48 and so belongs to the average band. The
 * lowest band needs 36 or less, that is, at least twelve more 1s than 3s; the highest needs 62 or
 * more, at least fourteen more 3s than 1s. The bands stand in rising order, and the last has no
 * limit, so that it takes whatever is left up to 72. Adding or removing a statement moves all of
 * these numbers: a 25th would make maximum 75.
 */
const MarriageProblemSolvingMeasurement = questionsOf(marriageProblemSolving);
/**
 * The contents are exported by name as well, so the wording and limits can be read without this
 * value. Both come from the same object, and a change to a question or a band reaches both. The
 * paragraph ifAfraid stays private to the module. It is joined as the last line of the two lowest
 * descriptions, separated by line breaks, so whatever shows a description has to keep those breaks
 * for the paragraph to stand apart. The average band has no such paragraph, but speaks of feeling
 * safe in its own last sentence.
 */
export default MarriageProblemSolvingMeasurement;

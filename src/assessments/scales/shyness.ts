import { setShynessScale } from '@/server/assessments';
import { ask, type Choice, inBoth, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

const choices: Choice[] = [
  { value: 'STRONGLY_AGREE', label: { ar: 'أوافق بشدة', en: 'Strongly agree' } },
  { value: 'AGREE', label: { ar: 'أوافق', en: 'Agree' } },
  { value: 'NEUTRAL', label: { ar: 'محايد', en: 'Undecided' } },
  { value: 'DISAGREE', label: { ar: 'لا أوافق', en: 'Disagree' } },
  { value: 'STRONGLY_DISAGREE', label: { ar: 'لا أوافق إطلاقًا', en: 'Strongly disagree' } },
];

/** How shy somebody is. Agreeing with what says "I talk" lowers the total, and so does the last question. */
export const shyness: ScaleContents = {
  kind: 'shyness-scale-test',
  questions: ask(
    {
      iAmShyPerson: { ar: 'أنا شخص خجول.', en: 'I am a shy person.' },
      othersThinkIAmTalkative: {
        ar: 'يرى الآخرون أنني أتحدث كثيرًا.',
        en: 'Other people think I talk a lot.',
      },
      iAmTalkative: { ar: 'أنا شخص كثير الكلام.', en: 'I am a very talkative person.' },
      othersThinkIAmShy: { ar: 'يرى الآخرون أنني خجول.', en: 'Other people think I am shy.' },
      iTalkALot: { ar: 'أتحدث كثيرًا.', en: 'I talk a lot.' },
      iTendToBeQuietInClass: {
        ar: 'أميل إلى الهدوء الشديد في قاعة الدراسة.',
        en: 'I tend to be very quiet in class.',
      },
      iDoNotTalkMuch: { ar: 'لا أتحدث كثيرًا.', en: 'I don’t talk much.' },
      iTalkMoreThanMostPeople: {
        ar: 'أتحدث أكثر من معظم الناس.',
        en: 'I talk more than most people.',
      },
      iAmQuietPerson: { ar: 'أنا شخص هادئ.', en: 'I am a quiet person.' },
      iTalkMoreInSmallGroupsThanOthersDo: {
        ar: 'في المجموعات الصغيرة أتحدث أكثر من غيري.',
        en: 'I talk more in a small group than others do.',
      },
      mostPeopleTalkMoreThanIDo: {
        ar: 'معظم الناس يتحدثون أكثر مني.',
        en: 'Most people talk more than I do.',
      },
      othersThinkIAmQuiet: {
        ar: 'يرى الآخرون أنني هادئ جدًا.',
        en: 'Other people think I am very quiet.',
      },
      iTalkMoreInClassThanMostPeople: {
        ar: 'أتحدث في قاعة الدراسة أكثر من معظم الناس.',
        en: 'I talk more in class than most people do.',
      },
      mostPeopleAreMoreShyThanMe: {
        ar: 'معظم الناس أكثر خجلًا مني.',
        en: 'Most people are more shy than I am.',
      },
    },
    choices,
  ),
  bands: {
    normalShynessScale: {
      below: 21,
      name: { ar: 'لا خجل يُذكر', en: 'Hardly any shyness' },
      description: {
        ar: 'تشير إجاباتك إلى أن الخجل لا يكاد يعيقك: تتحدث بسهولة وترتاح بين الناس. وإن كان بجانبك من هو أكثر هدوءًا، فقد تساعده دعوة منك إلى الحديث أكثر مما تظن.',
        en: 'Your answers show that shyness hardly ever holds you back: you speak up easily and feel at ease among people. If somebody near you is quieter, an invitation from you to join in may help more than you think.',
      },
    },
    lowShynessScale: {
      below: 32,
      name: { ar: 'خجل خفيف', en: 'Mild shyness' },
      description: {
        ar: 'لديك شيء من الخجل كما لدى كثير من الناس، ونادرًا ما يمنعك مما تريد. قبل موقف يوترك، حضّر جملة واحدة تبدأ بها؛ فما بعدها يأتي أسهل في الغالب.',
        en: 'You are a little shy, as many people are, and it seldom keeps you from what you want. Before a situation that makes you nervous, prepare one sentence to begin with. What follows is usually easier.',
      },
    },
    averageShynessScale: {
      below: 53,
      name: { ar: 'خجل متوسط', en: 'Moderate shyness' },
      description: {
        ar: 'يرافقك الخجل في بعض المواقف، كالحديث مع الغرباء أو أمام مجموعة. اختر موقفًا واحدًا يزعجك قليلًا فقط، وتدرّب عليه عدة مرات قبل أن تنتقل إلى ما هو أصعب.\nوإذا جعلك الخجل تتخلى عن أمور تهمك، فيمكن لمختص أن يساعدك.',
        en: 'Shyness comes along in some situations, such as talking with strangers or in front of a group. Choose one that is only a little uncomfortable, and practise it a few times before you go on to a harder one.\nIf shyness makes you give up things that matter to you, a specialist can help.',
      },
    },
    highShynessScale: {
      name: { ar: 'خجل شديد', en: 'Strong shyness' },
      description: {
        ar: 'تشير إجاباتك إلى أن الخجل يعيقك كثيرًا. هذا ليس عيبًا فيك، ويمكن أن يتغير بخطوات صغيرة: تحية لجار، أو سؤال في متجر، ثم ما هو أبعد قليلًا.\nوإذا كنت تتجنب الناس أو الدراسة أو العمل بسببه، فتحدث مع مختص. قد يكون ذلك قلقًا اجتماعيًا، وله علاجات ناجحة.',
        en: 'Your answers show that shyness often holds you back. That is no fault of yours, and it can change in small steps: a greeting to a neighbour, a question in a shop, then a little further.\nIf you avoid people, classes or work because of it, talk to a specialist. It may be social anxiety, and there are treatments for it that work well.',
      },
    },
  },
  maximum: 70,
  ringColor: 'Support-3/Base',
  reference: {
    text: inBoth(
      'McCroskey, J. C., & Richmond, V. P. (1982). Communication apprehension and shyness: Conceptual and operational distinctions. Central States Speech Journal, 33, 458-468.',
    ),
    isNamedFirst: true,
    isBare: true,
  },
  invitation: {
    ar: 'هل يمنعك الخجل من الكلام أحيانًا؟ مقياس قصير عن الخجل.',
    en: 'Does shyness sometimes keep you from speaking? A short shyness assessment.',
  },
  shared: {
    ar: 'أجريت مقياس الخجل في هالفيو، ونتيجتي:',
    en: 'I took the shyness assessment on Halvio. My result:',
  },
  save: setShynessScale,
};

const ShynessScale = questionsOf(shyness);
export default ShynessScale;

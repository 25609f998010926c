import { saveSelfEsteem } from '@/server/assessments';
import { ask, type Choice, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

const choices: Choice[] = [
  { value: 'STRONGLY_AGREE', label: { ar: 'أوافق بشدة', en: 'Strongly agree' } },
  { value: 'AGREE', label: { ar: 'أوافق', en: 'Agree' } },
  { value: 'DISAGREE', label: { ar: 'لا أوافق', en: 'Disagree' } },
  { value: 'STRONGLY_DISAGREE', label: { ar: 'لا أوافق إطلاقًا', en: 'Strongly disagree' } },
];

/** How somebody values themselves. */
export const selfEsteem: ScaleContents = {
  kind: 'selfEsteem-test',
  questions: ask(
    {
      statiffiedWithMyself: {
        ar: 'أشعر بالرضا عن نفسي بوجه عام.',
        en: 'On the whole, I am satisfied with myself.',
      },
      iAmNotGoodAtAll: {
        ar: 'أعتقد أحيانًا أنني لا أصلح لشيء على الإطلاق.',
        en: 'At times I think I am no good at all.',
      },
      numberOfGoodQualities: {
        ar: 'أشعر أن لدي عددًا من الصفات الجيدة.',
        en: 'I feel that I have a number of good qualities.',
      },
      asWellAsMostOtherPeople: {
        ar: 'أستطيع أن أنجز الأشياء كما ينجزها معظم الناس.',
        en: 'I am able to do things as well as most other people.',
      },
      // Its name says the opposite of what is asked.
      haveMuchToBeProudOf: {
        ar: 'أشعر أنه ليس لدي الكثير مما أفخر به.',
        en: 'I feel I do not have much to be proud of.',
      },
      feelUselessAtTime: {
        ar: 'أشعر أحيانًا أنه لا فائدة مني.',
        en: 'I certainly feel useless at times.',
      },
      anEqualPlaneWithOthers: {
        ar: 'أشعر أن لي قيمة لا تقل عن قيمة الآخرين.',
        en: 'I feel that I am a person of worth, at least on an equal plane with others.',
      },
      moreRespectForMyself: {
        ar: 'أتمنى لو كان احترامي لنفسي أكبر.',
        en: 'I wish I could have more respect for myself.',
      },
      feelThatIAm_AFailure: {
        ar: 'أميل في المجمل إلى الشعور بالفشل.',
        en: 'All in all, I am inclined to feel that I am a failure.',
      },
      positiveAttitudeTowardMyself: {
        ar: 'أنظر إلى نفسي نظرة إيجابية.',
        en: 'I take a positive attitude toward myself.',
      },
    },
    choices,
  ),
  bands: {
    Low_SelfEsteem: {
      below: 15,
      name: { ar: 'تقدير ذات منخفض', en: 'Low self-esteem' },
      description: {
        ar: [
          'تشير إجاباتك إلى أنك قاسٍ على نفسك في هذه الفترة. هذا يصف نظرتك إلى نفسك الآن، ولا يصف قيمتك.',
          'حاول أن تكلّم نفسك كما تكلّم صديقًا تحبه، واكتب كل مساء شيئًا واحدًا أحسنت فيه. تقدير الذات ينمو، والمختص يعينك على أن تعرف من أين جاءت هذه النظرة وكيف تتغير.',
        ].join('\n'),
        en: [
          'Your answers show that you are hard on yourself at the moment. That describes how you see yourself now, not what you are worth.',
          'Try to speak to yourself as you would to a friend you love, and write down one thing each evening that you did well. Self-esteem can grow, and a specialist can help you find out where this view comes from and how it changes.',
        ].join('\n'),
      },
    },
    NormalSelfEsteem: {
      below: 25,
      name: { ar: 'تقدير ذات متوازن', en: 'Healthy self-esteem' },
      description: {
        ar: [
          'تشير إجاباتك إلى نظرة متوازنة إلى نفسك: ترى ما تحسنه، وتعرف أيضًا لحظات الشك، وهي تمر على الجميع.',
          'انتبه لما يقوي ثقتك بنفسك ومن يقويها، وامنحهما وقتًا أكثر. وإن ظل موقف معيّن يهز ثقتك، فالحديث عنه مع مختص يفيدك.',
        ].join('\n'),
        en: [
          'Your answers show a balanced view of yourself: you see what you do well, and you also know moments of doubt, as everybody does.',
          'Notice what and who strengthens your confidence, and give them more time. If one kind of situation keeps shaking it, talking about it with a specialist can help.',
        ].join('\n'),
      },
    },
    HighSelfEsteem: {
      name: { ar: 'تقدير ذات مرتفع', en: 'High self-esteem' },
      description: {
        ar: [
          'تشير إجاباتك إلى أنك تقدّر نفسك وتتقبلها. هذا سند لك في الأيام الصعبة.',
          'حافظ عليه بأن تبقى لطيفًا مع نفسك حين تخطئ أيضًا. وتذكّر أن من يقدّر نفسه قد يحتاج إلى المساعدة أحيانًا، وطلبها من القوة.',
        ].join('\n'),
        en: [
          'Your answers show that you value and accept yourself. That is a support on hard days.',
          'Keep it by staying kind to yourself when you make mistakes, too. People who value themselves also need help at times, and asking for it is a strength.',
        ].join('\n'),
      },
    },
  },
  maximum: 41,
  ringColor: 'GreenBase',
  reference: {
    text: {
      // Its author can't be looked up, and is left out.
      ar: 'دليل المقاييس والاختبارات النفسية والتربوية ، مركز ديبونو لتعليم التفكير ، الجزء الأول ، عمّان (الأردن) ، 2011 ، ص 44-45',
      en: 'Rosenberg, M. (1965). Society and the adolescent self-image. Princeton, NJ: Princeton University Press.',
    },
    isNamedFirst: true,
  },
  invitation: {
    ar: 'كيف ترى نفسك؟ مقياس قصير لتقدير الذات.',
    en: 'How do you see yourself? A short self-esteem assessment.',
  },
  shared: {
    ar: 'أجريت مقياس تقدير الذات في هالفيو، ونتيجتي:',
    en: 'I took the self-esteem assessment on Halvio. My result:',
  },
  save: saveSelfEsteem,
};

const MySelfEsteem = questionsOf(selfEsteem);
export default MySelfEsteem;

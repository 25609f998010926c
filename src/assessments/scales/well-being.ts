import { type LocalText } from '@/server/app-types';
import { setPsychologicalScale, withPatient } from '@/server/assessments';
import { type Choice, type Factor, type Question, type ScaleContents } from './contents';
import { meaningOfLife } from './meaning-of-life';
import { questionsOf } from '../questions/QuestionScreen';

const choices: Choice[] = [
  { value: 1, label: { ar: 'لا تنطبق أبداً', en: 'Never apply' } },
  { value: 2, label: { ar: 'تنطبق نادراً', en: 'Applies rarely' } },
  { value: 3, label: { ar: 'تنطبق أحياناً', en: 'Applies sometimes' } },
  { value: 4, label: { ar: 'تنطبق غالباً', en: 'often applies' } },
  { value: 5, label: { ar: 'تنطبق دائماً', en: 'Always applies' } },
];

const about = (factor: string, key: string, text: LocalText): Question => ({ factor, key, text, choices });

/** All parts have three questions, and so the same limits. */
const part = (name: LocalText, descriptions: Factor['descriptions']): Factor => ({
  name,
  from: { Average: 9, High: 12 },
  descriptions,
});

const { lowProbabilityV3, averageProbabilityV3, highProbabilityV3 } = meaningOfLife.bands;

/** Psychological well-being, in six parts. */
export const wellBeing: ScaleContents = {
  kind: 'psychological-wellBeing-test',
  questions: [
    about('selfAcceptanceFactor', 'likeMostPartsOfMyPersonality', {
      ar: 'أحب معظم جوانب شخصيتي.',
      en: 'I like most parts of my personality.',
    }),
    about('selfAcceptanceFactor', 'pleasedWithHowThingsTurnedOutSoFar', {
      ar: 'حين أنظر إلى قصة حياتي، يسعدني ما وصلت إليه الأمور حتى الآن.',
      en: 'When I look at the story of my life, I am pleased with how things have turned out so far.',
    }),
    about('purposeInLifeFactor', 'notWanderingAimlesslyThroughLife', {
      ar: 'بعض الناس يمضون في الحياة بلا هدف، لكنني لست واحدًا منهم.',
      en: 'Some people wander aimlessly through life, but I am not one of them.',
    }),
    about('environmentalMasteryFactor', 'theDemandsOfEverydayLifeGetMeDown', {
      ar: 'كثيرًا ما تحبطني متطلبات الحياة اليومية.',
      en: 'The demands of everyday life often get me down.',
    }),
    about('selfAcceptanceFactor', 'disappointedAboutMyAchievements', {
      ar: 'أشعر بخيبة أمل من إنجازاتي في الحياة من نواحٍ كثيرة.',
      en: 'In many ways I feel disappointed about my achievements in life.',
    }),
    about('positiveRelationshipsFactor', 'itIsDifficultToMaintainCloseRelationships', {
      ar: 'كان الحفاظ على علاقات قريبة صعبًا ومحبطًا بالنسبة إليّ.',
      en: 'Maintaining close relationships has been difficult and frustrating for me.',
    }),
    about('purposeInLifeFactor', 'liveAndDoNotThinkAboutTheFuture', {
      ar: 'أعيش يومًا بيوم ولا أفكر حقًا في المستقبل.',
      en: 'I live life one day at a time and don’t really think about the future.',
    }),
    about('environmentalMasteryFactor', 'feelIamInChargeOfMyLifeSituation', {
      ar: 'أشعر عمومًا بأن زمام حياتي في يدي.',
      en: 'In general, I feel I am in charge of the situation in which I live.',
    }),
    about('environmentalMasteryFactor', 'goodAtManagingMyDailyResponsibilities', {
      ar: 'أجيد إدارة مسؤولياتي اليومية.',
      en: 'I am good at managing the responsibilities of daily life.',
    }),
    about('purposeInLifeFactor', 'feelIHaveDoneAllEverythingInLife', {
      ar: 'أشعر أحيانًا كأنني فعلت كل ما يمكن فعله في الحياة.',
      en: 'I sometimes feel as if I’ve done all there is to do in life.',
    }),
    about('personalGrowthFactor', 'myLifeIsContinuousProcessOfLearning', {
      ar: 'كانت الحياة بالنسبة إليّ رحلة مستمرة من التعلم والتغير والنمو.',
      en: 'For me, life has been a continuous process of learning, changing, and growth.',
    }),
    about('personalGrowthFactor', 'needNewExperiencesThatChallengeHowIThinkAboutLife', {
      ar: 'أرى أن من المهم خوض تجارب جديدة تتحدى نظرتي إلى نفسي وإلى العالم.',
      en: 'I think it is important to have new experiences that challenge how I think about myself and the world.',
    }),
    about('positiveRelationshipsFactor', 'personWillingToShareMyTimeWithOthers', {
      ar: 'قد يصفني الناس بأنني شخص معطاء ومستعد لمشاركة وقته مع الآخرين.',
      en: 'People would describe me as a giving person, willing to share my time with others.',
    }),
    about('personalGrowthFactor', 'gaveUpTryingToMakeBigImprovements', {
      ar: 'تخليت منذ زمن طويل عن محاولة إحداث تحسينات أو تغييرات كبيرة في حياتي.',
      en: 'I gave up trying to make big improvements or changes in my life a long time ago.',
    }),
    about('autonomyFactor', 'tendToBeInfluencedByPeopleWithStrongOpinions', {
      ar: 'أميل إلى التأثر بأصحاب الآراء القوية.',
      en: 'I tend to be influenced by people with strong opinions.',
    }),
    about('positiveRelationshipsFactor', 'notExperiencedManyWarmAndTrustingRelationships', {
      ar: 'لم أعش كثيرًا من العلاقات الدافئة القائمة على الثقة.',
      en: 'I have not experienced many warm and trusting relationships with others.',
    }),
    about('autonomyFactor', 'haveConfidenceInMyOwnOpinions', {
      ar: 'أثق بآرائي حتى لو خالفت ما يراه معظم الناس.',
      en: 'I have confidence in my own opinions, even if they are different from the way most other people think.',
    }),
    about('autonomyFactor', 'judgeMyselfOnlyByWhatIThinkIsImportant', {
      ar: 'أحكم على نفسي بما أراه أنا مهمًا، لا بما يراه الآخرون مهمًا.',
      en: 'I judge myself by what I think is important, not by the values of what others think is important.',
    }),
  ],
  bands: {
    lowProbabilityV3: {
      below: 42,
      name: lowProbabilityV3!.name,
      title: { ar: 'تمر بفترة صعبة', en: 'You are going through a hard time' },
      description: {
        ar: 'تشير إجاباتك إلى أن رفاهك النفسي منخفض الآن. قد يبدو لك كل يوم متعبًا، وقد ترى نفسك بعين قاسية. هذا ليس ضعفًا منك، وليس حالة دائمة.\nابدأ بما هو أقرب: نوم منتظم، وحركة خفيفة كل يوم، وحديث مع شخص تثق به. ولا تطلب من نفسك أكثر من خطوة واحدة في اليوم.\nوإذا استمر هذا الشعور أكثر من أسبوعين، أو صعبت عليك الدراسة أو العمل، فتحدث مع مختص. كثير من الناس يتحسنون حين لا يحملون ذلك وحدهم.',
        en: 'Your answers show that your psychological well-being is low at the moment. Every day may feel like hard work, and you may judge yourself harshly. That is no weakness of yours, and it doesn’t have to stay this way.\nBegin with what is closest: regular sleep, a little movement every day, a talk with somebody you trust. Don’t ask more of yourself than one step a day.\nIf this goes on for more than two weeks, or studying or working becomes difficult, talk to a specialist. Many people get better once they don’t carry it alone.',
      },
    },
    averageProbabilityV3: {
      below: 67,
      name: averageProbabilityV3!.name,
      title: { ar: 'لديك أساس جيد', en: 'You have a good foundation' },
      description: {
        ar: 'تشير إجاباتك إلى أن رفاهك النفسي متوسط: بعض جوانب حياتك يمنحك القوة، وبعضها يأخذ منك أكثر مما يعطيك. وهكذا حال كثير من الناس.\nفكّر في الجوانب الستة: تقبّل الذات، والهدف من الحياة، والعلاقات، وشؤون كل يوم، والنمو، والاستقلالية. أيها يحتاج إلى اهتمامك أكثر من غيره؟ اختر له خطوة واحدة لهذا الأسبوع.\nوأعد المقياس بعد ستة أسابيع لترى ما تغير. وإذا ساءت حالك قبل ذلك، فيمكن لمختص أن يساعدك.',
        en: 'Your answers show average psychological well-being: some parts of your life give you strength, and others take more than they give. Many people feel this way.\nThink of the six parts: accepting yourself, purpose, relationships, everyday life, growth and independence. Which of them needs your attention most? Choose one step for it this week.\nTake the assessment again in six weeks to see what has changed. If you feel worse before then, a specialist can help.',
      },
    },
    highProbabilityV3: {
      name: highProbabilityV3!.name,
      title: { ar: 'أنت بخير', en: 'You are doing well' },
      description: {
        ar: 'تشير إجاباتك إلى أن رفاهك النفسي مرتفع: تتقبل نفسك، وتعرف ما تريد، وتجد من تثق بهم.\nلا يعني هذا أن كل أيامك سهلة، بل أن لديك ما تستند إليه حين تصعب. انتبه إلى ما يفيدك، كالراحة ولقاء من تحب، ولا تتخلَّ عنه حين تكثر مشاغلك.\nوإن كان بجانبك من يمر بوقت صعب، فقد يعني له سؤالك عن حاله الكثير.',
        en: 'Your answers show high psychological well-being: you accept yourself, know what you want and have people you trust.\nThat doesn’t mean that every day is easy, but you have something to lean on when it gets hard. Notice what does you good, such as rest and time with people you love, and don’t give it up when you are busy.\nIf somebody near you is having a hard time, asking how they are may mean a lot to them.',
      },
    },
  },
  factors: {
    selfAcceptanceFactor: part(
      { ar: 'تقبّل الذات', en: 'Self-acceptance' },
      {
        High: {
          ar: 'تقبل نفسك بنقاط قوتها وضعفها، وترضى عما وصلت إليه.',
          en: 'You accept yourself with your strengths and weaknesses, and are pleased with how far you have come.',
        },
        Average: {
          ar: 'تقبل كثيرًا من نفسك، وتقسو عليها أحيانًا. حين تلوم نفسك، اسأل ماذا كنت ستقول لصديق في مكانك.',
          en: 'You accept much about yourself, and are sometimes hard on yourself. When you blame yourself, ask what you would say to a friend in your place.',
        },
        Low: {
          ar: 'ترى الآن عيوبك أكثر مما ترى مزاياك. اكتب كل مساء شيئًا واحدًا نجحت فيه، مهما كان صغيرًا.',
          en: 'At the moment you see your faults more than your strengths. Write down one thing each evening that went well, however small.',
        },
      },
    ),
    purposeInLifeFactor: part(
      { ar: 'الهدف من الحياة', en: 'Purpose in life' },
      {
        High: {
          ar: 'لحياتك وجهة تعرفها، وما تفعله اليوم يقربك منها.',
          en: 'Your life has a direction that you know, and what you do today brings you closer to it.',
        },
        Average: {
          ar: 'لديك فكرة عما تريد، لكنها تغيب عنك أحيانًا. اكتبها في جملة واحدة وضعها حيث تراها.',
          en: 'You have an idea of what you want, but sometimes lose sight of it. Write it down in one sentence and put it where you see it.',
        },
        Low: {
          ar: 'يصعب عليك الآن أن ترى إلى أين تمضي حياتك. لا تحتاج إلى خطة كبيرة؛ يكفي شيء واحد تتطلع إليه هذا الأسبوع.',
          en: 'It is hard for you at the moment to see where your life is going. You don’t need a big plan: one thing to look forward to this week is enough.',
        },
      },
    ),
    positiveRelationshipsFactor: part(
      { ar: 'العلاقات الإيجابية', en: 'Good relationships' },
      {
        High: {
          ar: 'لديك علاقات دافئة تعطي فيها وتأخذ. أخبر من تحب بما يعنيه لك.',
          en: 'You have warm relationships in which you give and receive. Tell the people you love what they mean to you.',
        },
        Average: {
          ar: 'لديك من تثق به، وتتمنى أحيانًا قربًا أكثر. ابدأ أنت هذا الأسبوع برسالة أو دعوة.',
          en: 'There are people you trust, and sometimes you wish for more closeness. Take the first step this week with a message or an invitation.',
        },
        Low: {
          ar: 'قد تشعر بالوحدة الآن، أو يصعب عليك أن تثق بالناس. يكفي شخص واحد للبداية، وقد تساعدك مجموعة دعم أو مختص على ذلك.',
          en: 'You may feel lonely at the moment, or find it hard to trust people. One person is enough to begin with, and a support group or a specialist can help.',
        },
      },
    ),
    environmentalMasteryFactor: part(
      { ar: 'إدارة شؤون الحياة', en: 'Managing everyday life' },
      {
        High: {
          ar: 'تدير يومك ومسؤولياتك جيدًا. اترك في يومك فراغًا لما لا يمكن التخطيط له.',
          en: 'You manage your days and duties well. Leave some room in them for what can’t be planned.',
        },
        Average: {
          ar: 'تنجز معظم ما عليك، ويثقل عليك أحيانًا. ابدأ يومك بأهم مهمة واحدة، ودع الباقي يأتي بعدها.',
          en: 'You get most things done, and sometimes they become too much. Begin your day with the one task that matters most, and let the rest follow.',
        },
        Low: {
          ar: 'تفوق متطلبات الحياة طاقتك الآن. اختر ما يمكن تأجيله، واطلب المساعدة في ما لا يمكن تأجيله.',
          en: 'At the moment life asks more of you than you have strength for. Choose what can wait, and ask for help with what can’t.',
        },
      },
    ),
    personalGrowthFactor: part(
      { ar: 'النمو الشخصي', en: 'Personal growth' },
      {
        High: {
          ar: 'تتعلم وتتغير وتفتح بابك للجديد. تذكّر أيضًا كم قطعت من الطريق.',
          en: 'You learn, change and are open to what is new. Remember, too, how far you have come.',
        },
        Average: {
          ar: 'تحب أن تتطور، ولا تجد دائمًا الوقت أو الشجاعة لذلك. جرّب شيئًا جديدًا وصغيرًا هذا الأسبوع.',
          en: 'You like to develop, but don’t always find the time or courage. Try something new and small this week.',
        },
        Low: {
          ar: 'قد تشعر بأنك متوقف في مكانك. تذكّر أمرًا صعب عليك يومًا وتقنه اليوم: ما زلت قادرًا على التعلم.',
          en: 'You may feel stuck. Think of something that was once hard for you and is easy today: you are still able to learn.',
        },
      },
    ),
    autonomyFactor: part(
      { ar: 'الاستقلالية', en: 'Independence' },
      {
        High: {
          ar: 'تثق برأيك وتقرر وفق ما تراه مهمًا. ويبقى رأي من تثق بهم سندًا لك.',
          en: 'You trust your own opinion and decide by what matters to you. The views of people you trust can still support you.',
        },
        Average: {
          ar: 'لك رأيك، وتتردد أحيانًا حين يخالفك غيرك. خذ وقتك قبل أن توافق: «سأفكر في الأمر» جواب كافٍ.',
          en: 'You have your own opinion, and hesitate when others disagree. Take your time before you agree: “I’ll think about it” is answer enough.',
        },
        Low: {
          ar: 'يؤثر رأي الآخرين كثيرًا في قراراتك الآن. ابدأ بقرار صغير تتخذه وحدك كل يوم.',
          en: 'What others think weighs heavily in your decisions at the moment. Begin with one small decision a day that is yours alone.',
        },
      },
    ),
  },
  maximum: 90,
  ringColor: '#8080D0',
  bestAnswer: 5,
  isFolded: true,
  reference: {
    text: {
      ar: 'تتبع هذه الأداة أداة Ryff & Keyes (1995)',
      en: [
        'Ryff, C., Almeida, D. M., Ayanian, J. S., Carr, D. S., Cleary, P. D., Coe, C., … Williams, D. (2010). National Survey of Midlife Development in the United States (MIDUS II), 2004-2006: Documentation of psychosocial constructs and composite variables in MIDUS II Project 1. Ann Arbor, MI: Inter-university Consortium for Political and Social Research.',
        'Ryff, C. D., & Keyes, C. L. M. (1995). The structure of psychological well-being revisited. Journal of Personality and Social Psychology, 69(4), 719–727',
      ].join('\n'),
    },
  },
  invitation: {
    ar: 'كيف حالك مع نفسك ومع الآخرين؟ مقياس قصير للرفاه النفسي.',
    en: 'How are you doing, with yourself and with others? A short well-being assessment.',
  },
  shared: {
    ar: 'أجريت مقياس الرفاه النفسي في هالفيو. رفاهي النفسي:',
    en: 'I took the psychological well-being assessment on Halvio. My well-being:',
  },
  save: withPatient(setPsychologicalScale),
};

const PsychologicalTest = questionsOf(wellBeing);
export default PsychologicalTest;

import { setBurnoutAssessment } from '@/server/assessments';
import { ask, inBoth, type ScaleContents } from './contents';
import { frequencies } from './frequencies';
import { questionsOf } from '../questions/QuestionScreen';

/** Exhaustion, distance, thinking, feelings, and what else comes with them, in this order. */
export const burnout: ScaleContents = {
  kind: 'burnout-test',
  questions: ask(
    {
      mentallyExhaustedAtWork: {
        ar: 'أشعر بالإنهاك الذهني في العمل.',
        en: 'At work, I feel mentally exhausted.',
      },
      greatEffortJob: {
        ar: 'كل ما أفعله في العمل يتطلب مني جهدًا كبيرًا.',
        en: 'Everything I do at work requires a great deal of effort.',
      },
      cannotRecoverEnergyAtOfWorkday: {
        ar: 'يصعب عليّ أن أستعيد طاقتي بعد يوم العمل.',
        en: 'After a day at work, I find it hard to recover my energy.',
      },
      feelingPhysicallyExhaustedDuringWork: {
        ar: 'أشعر بالإنهاك الجسدي في العمل.',
        en: 'At work, I feel physically exhausted.',
      },
      wakingUpWithNoEnergyForWorkday: {
        ar: 'حين أستيقظ صباحًا لا أجد طاقة لبدء يوم عمل جديد.',
        en: 'When I get up in the morning, I lack the energy to start a new day at work.',
      },
      wantToBeActiveDuringWorkButCannot: {
        ar: 'أريد أن أكون نشيطًا في العمل، لكنني لا أقدر على ذلك.',
        en: 'I want to be active at work, but somehow I am unable to manage.',
      },
      getTiredQuicklyWhenExert: {
        ar: 'أتعب بسرعة حين أبذل جهدًا في العمل.',
        en: 'When I exert myself at work, I quickly get tired.',
      },
      atEndOfWorkdayFeelingMentallyDrained: {
        ar: 'أشعر في نهاية يوم العمل بأن ذهني منهك ومستنزف.',
        en: 'At the end of my working day, I feel mentally exhausted and drained.',
      },
      struggleToFindEnthusiasmForWork: {
        ar: 'أجد صعوبة في أن أتحمس لعملي.',
        en: 'I struggle to find any enthusiasm for my work.',
      },
      atWorkFunctionOnAutopilot: {
        ar: 'أعمل بشكل آلي دون أن أفكر كثيرًا فيما أفعله.',
        en: 'At work, I do not think much about what I am doing and I function on autopilot.',
      },
      feelingStrongAversionTowardsWork: {
        ar: 'أشعر بنفور شديد من عملي.',
        en: 'I feel a strong aversion towards my job.',
      },
      feelingIndifferentAboutJob: {
        ar: 'لم يعد عملي يعني لي شيئًا.',
        en: 'I feel indifferent about my job.',
      },
      cynicalAboutWhatMyJobMeansToOthers: {
        ar: 'أشك في أن عملي يعني شيئًا للآخرين.',
        en: 'I am cynical about what my work means to others.',
      },
      troubleStayingFocusedAtWork: {
        ar: 'أجد صعوبة في أن أبقى منتبهًا في العمل.',
        en: 'At work, I have trouble staying focused.',
      },
      struggleToThinkClearlyAtWork: {
        ar: 'أجد صعوبة في التفكير بوضوح في العمل.',
        en: 'At work, I struggle to think clearly.',
      },
      forgetfulAndDistractedAtWork: {
        ar: 'أنسى كثيرًا ويتشتت ذهني في العمل.',
        en: 'I am forgetful and distracted at work.',
      },
      troubleConcentratingDuringWork: {
        ar: 'أجد صعوبة في التركيز أثناء العمل.',
        en: 'When I am working, I have trouble concentrating.',
      },
      makingMistakesDuringWorkThinkingOfOtherThings: {
        ar: 'أرتكب أخطاء في عملي لأن ذهني مشغول بأمور أخرى.',
        en: 'I make mistakes in my work because I have my mind on other things.',
      },
      cannotControlEmotionsAtWork: {
        ar: 'أشعر أنني لا أستطيع السيطرة على مشاعري في العمل.',
        en: 'At work, I feel unable to control my emotions.',
      },
      doNotRecognizeMyselfEmotionallyReactingAtWork: {
        ar: 'لا أعرف نفسي في ردود أفعالي في العمل.',
        en: 'I do not recognise myself in the way I react emotionally at work.',
      },
      irritableWhenThingsDoNotGoMyWayAtWork: {
        ar: 'أنفعل في العمل حين لا تسير الأمور كما أريد.',
        en: 'During my work I become irritable when things don’t go my way.',
      },
      upsetOrSadWithoutKnowingWhyAtWork: {
        ar: 'أتضايق أو أحزن في العمل دون أن أعرف السبب.',
        en: 'I get upset or sad at work without knowing why.',
      },
      overreactUnintentionally: {
        ar: 'أبالغ في ردود أفعالي في العمل دون قصد.',
        en: 'At work I may overreact unintentionally.',
      },
      troubleFallingOrStayingAsleep: {
        ar: 'أجد صعوبة في النوم أو في الاستمرار فيه.',
        en: 'I have trouble falling or staying asleep.',
      },
      tendToWorry: { ar: 'أميل إلى القلق.', en: 'I tend to worry.' },
      feelingTenseAndStressed: { ar: 'أشعر بالتوتر والضغط.', en: 'I feel tense and stressed.' },
      feelingAnxiousOrHavingPanicAttacks: {
        ar: 'أشعر بالقلق أو تصيبني نوبات هلع.',
        en: 'I feel anxious or suffer from panic attacks.',
      },
      noiseAndCrowdDisturbMe: {
        ar: 'يزعجني الضجيج والزحام.',
        en: 'Noise and crowds disturb me.',
      },
      sufferFromPalpitationsOrChestPain: {
        ar: 'أعاني من خفقان القلب أو ألم في الصدر.',
        en: 'I suffer from palpitations or chest pain.',
      },
      sufferFromStomachOrIntestinalComplaints: {
        ar: 'أعاني من متاعب في المعدة أو الأمعاء.',
        en: 'I suffer from stomach or intestinal complaints.',
      },
      sufferFromHeadaches: { ar: 'أعاني من الصداع.', en: 'I suffer from headaches.' },
      haveMuscularPain: {
        ar: 'أعاني من آلام في العضلات، مثلًا في الرقبة أو الكتف أو الظهر.',
        en: 'I suffer from muscle pain, for example in the neck, shoulder or back.',
      },
      oftenGetSick: { ar: 'أمرض كثيرًا.', en: 'I often get sick.' },
    },
    frequencies(0),
  ),
  bands: {
    lowBurnout: {
      below: 1.61,
      name: { ar: 'احتراق وظيفي منخفض', en: 'Low burnout' },
      description: {
        ar: 'تشير إجاباتك إلى أن عملك لا يستنزفك في هذه الفترة. التعب بعد يوم طويل طبيعي ما دمت تستعيد طاقتك.\nحافظ على ما يريحك بعد العمل، وعلى حدود واضحة بين وقت العمل ووقتك.',
        en: 'Your answers show that your work doesn’t drain you at the moment. Being tired after a long day is natural as long as you recover.\nKeep what helps you rest after work, and clear limits between work and your own time.',
      },
    },
    averageBurnout: {
      below: 2.41,
      name: { ar: 'احتراق وظيفي متوسط', en: 'Average burnout' },
      description: {
        ar: 'تشير إجاباتك إلى أن عملك بدأ يأخذ من طاقتك أكثر مما تستعيده. هذا تنبيه في وقت جيد.\nخذ فترات راحة قصيرة في يومك، واترك العمل عند انتهائه، وتحدث مع مديرك أو زميل تثق به عما يثقل عليك. وإن لم يخفّ ذلك، فالمختص يعينك.',
        en: 'Your answers show that work has begun to take more energy than you get back. It is good to notice that now.\nTake short breaks during the day, leave work behind when it ends, and talk to your manager or a colleague you trust about what weighs on you. If that doesn’t ease it, a specialist can help.',
      },
    },
    highBurnout: {
      below: 3.3,
      name: { ar: 'احتراق وظيفي مرتفع', en: 'High burnout' },
      description: {
        ar: 'تشير إجاباتك إلى إنهاك واضح بسبب العمل. ليس هذا تقصيرًا منك، بل نتيجة ضغط طال أكثر مما ينبغي.\nننصحك بجلسة مع مختص لتريا معًا ما الذي يستنزفك وما الذي يمكن تغييره. خذ إجازة إن استطعت. وإن كان لديك خفقان أو ألم في الصدر فاستشر طبيبًا. إن شعرت بألم شديد أو مفاجئ في صدرك، فاتصل بالطوارئ فورًا. هذه النتيجة ليست تشخيصًا.',
        en: 'Your answers point to clear exhaustion from work. You haven’t failed: it comes from pressure that has lasted too long.\nWe suggest a session with a specialist, to look together at what drains you and what can change. Take time off if you can. If you have palpitations or chest pain, see a doctor. If you feel strong or sudden pain in your chest, call the emergency number at once. This result is not a diagnosis.',
      },
    },
    veryHighBurnout: {
      name: { ar: 'احتراق وظيفي مرتفع جدًا', en: 'Very high burnout' },
      description: {
        ar: 'تشير إجاباتك إلى إنهاك شديد. جسدك ونفسك يطلبان الراحة الآن، ومن حقك أن تأخذها.\nتحدث مع مختص في أقرب وقت، واستشر طبيبًا بشأن إجازة وبشأن ما تشعر به في جسدك. أخبر شخصًا قريبًا كي لا تحمل هذا وحدك. التعافي يحتاج إلى وقت، وهو ممكن. إن شعرت بألم شديد أو مفاجئ في صدرك، فاتصل بالطوارئ فورًا. هذه النتيجة ليست تشخيصًا.',
        en: 'Your answers point to severe exhaustion. Your body and mind are asking for rest now, and you have a right to it.\nTalk to a specialist soon, and see a doctor about time off and about what you feel in your body. Tell somebody close, so that you don’t carry this alone. Recovery takes time, and it is possible. If you feel strong or sudden pain in your chest, call the emergency number at once. This result is not a diagnosis.',
      },
    },
  },
  maximum: 3.88,
  ringColor: 'burnoutColor',
  decimals: 2,
  reference: {
    text: inBoth(
      'Schaufeli, W. B., De Witte, H., & Desart, S. (2019). User Manual Burnout Assessment Tool (BAT) – Version 2.0. KU Leuven, Belgium: Internal report.',
    ),
    isNamedFirst: true,
    isEnglish: true,
  },
  invitation: {
    ar: 'هل يستنزفك العمل؟ مقياس يبيّن لك مدى الإنهاك ومن أين تبدأ الراحة.',
    en: 'Is work wearing you out? This assessment shows how much, and where to begin resting.',
  },
  shared: {
    ar: 'أجريت مقياس الاحتراق الوظيفي في هالفيو، ونتيجتي:',
    en: 'I took the burnout assessment on Halvio. My result:',
  },
  save: setBurnoutAssessment,
};

const BurnoutAssessment = questionsOf(burnout);
export default BurnoutAssessment;

/*
 * Builds a questionnaire of 39 questions in six parts, each answered from 1 to 7, and exports both
 * its contents and the value that questionsOf makes of them. The helper about turns a compact
 * table of question, low end and high end into full questions and marks each with the name of its
 * part. The six lists are spread into one, so the part of a question is known only by that mark,
 * which has to match a key under factors. A result is described on two levels: bands judge the
 * whole total, while factors hold limits and advice for each part. Unlike a plain list of labelled
 * answers, the numbers get their meaning from the header and footer of each question.
 */
import { type LocalText } from '@/server/app-types';
import { setMolScale, withPatient } from '@/server/assessments';
import { type Question, type ScaleContents } from './contents';
import { help } from './phq';
import { questionsOf } from '../questions/QuestionScreen';

/**
 * The labels are the bare digits, the same in both languages, because what 1 and 7 mean differs
 * from question to question and is put into the header and footer by about. All 39 questions point
 * to this one array, so changing an entry in place would change it for each of them. With values
 * from 1 to 7 a total lies between 39 and 273, and the latter is the maximum given below. The low
 * end has to come second and the high end third in each table row: both have the same type, so the
 * compiler wouldn’t notice if they were swapped, and the question would then count backwards.
 */
const choices = [1, 2, 3, 4, 5, 6, 7].map((value) => ({
  value,
  label: { ar: String(value), en: String(value) },
}));

/** Each with what 1 and what 7 stand for. 7 is always the fuller life. */
const about = (
  factor: string,
  questions: Record<string, [text: LocalText, one: LocalText, seven: LocalText]>,
): Question[] =>
  Object.entries(questions).map(([key, [text, one, seven]]) => ({
    key,
    factor,
    text,
    header: { ar: `1: ${one.ar}`, en: `1: ${one.en}` },
    footer: { ar: `7: ${seven.ar}`, en: `7: ${seven.en}` },
    choices,
  }));

/**
 * The low end for questions that ask how often something happens. It is paired with everyDay or
 * with always, depending on which one answers the question naturally. These ends are constants so
 * that the same answer reads the same wherever it is used, and they have to be declared before
 * meaningOfLife, which reads them while the module loads.
 */
const never = { ar: 'أبدًا', en: 'Never' };
/**
 * The high end where the question is about a way of behaving, such as being yourself among others
 * or acting as you believe is right. Such things have no daily count, so everyDay wouldn’t fit
 * them.
 */
const always = { ar: 'دائمًا', en: 'Always' };
/**
 * The high end where the question is about something that can happen on a given day: a step
 * towards a goal, being touched by beauty, feeling grateful. It stands for 7, just as always does,
 * so the choice between the two changes the wording and not the total.
 */
const everyDay = { ar: 'كل يوم', en: 'Every day' };
const nothing = { ar: 'لا شيء', en: 'Nothing' };
/**
 * The high end that goes with nothing in three questions. The question about how much of your life
 * you would keep uses nothing as well, but has a high end of its own, “Nearly all of it”, since it
 * asks for a share of a whole and not for an amount.
 */
const aLot = { ar: 'الكثير', en: 'A great deal' };

/** How much meaning somebody finds in life, in six parts. */
export const meaningOfLife: ScaleContents = {
  kind: 'meaning-of-life-test',
  questions: [
    ...about('lifeGoalsFactor', {
      clearGoals: [
        { ar: 'ما مدى وضوح أهدافك في الحياة؟', en: 'How clear are your goals in life?' },
        { ar: 'غير واضحة إطلاقًا', en: 'Not clear at all' },
        { ar: 'واضحة تمامًا', en: 'Completely clear' },
      ],
      stepsTowardsGoals: [
        {
          ar: 'كم مرة تفعل شيئًا من أجل هدف يهمك؟',
          en: 'How often do you do something for a goal that matters to you?',
        },
        never,
        everyDay,
      ],
      closeToGoals: [
        {
          ar: 'إلى أي حد اقتربت مما تريده في الحياة؟',
          en: 'How close have you come to what you want in life?',
        },
        { ar: 'لم أقترب منه بعد', en: 'Not close at all' },
        { ar: 'اقتربت منه كثيرًا', en: 'Very close' },
      ],
      ownGoals: [
        { ar: 'من الذي اختار أهدافك؟', en: 'Who has chosen your goals?' },
        { ar: 'غيري', en: 'Other people' },
        { ar: 'أنا', en: 'I have' },
      ],
      reasonToGetUp: [
        {
          ar: 'حين تستيقظ، هل تعرف لماذا تبدأ يومك؟',
          en: 'When you wake up, do you know what you are getting up for?',
        },
        { ar: 'لا أعرف إطلاقًا', en: 'Not at all' },
        { ar: 'أعرف تمامًا', en: 'Completely' },
      ],
      plansAhead: [
        { ar: 'كيف ترى سنواتك القادمة؟', en: 'How do you see the years ahead?' },
        { ar: 'بلا أي خطة', en: 'Without any plan' },
        { ar: 'بخطط أتطلع إليها', en: 'With plans I look forward to' },
      ],
      keepGoing: [
        {
          ar: 'ماذا تفعل حين يصعب الوصول إلى هدفك؟',
          en: 'What do you do when a goal becomes hard to reach?',
        },
        { ar: 'أتخلى عنه فورًا', en: 'I give it up at once' },
        { ar: 'أبحث عن طريق آخر إليه', en: 'I look for another way' },
      ],
      goalsFitBeliefs: [
        {
          ar: 'إلى أي حد تتفق أهدافك مع ما تؤمن به؟',
          en: 'How well do your goals fit what you believe in?',
        },
        { ar: 'لا تتفق معه إطلاقًا', en: 'Not at all' },
        { ar: 'تتفق معه تمامًا', en: 'Completely' },
      ],
      purposeOfTasks: [
        {
          ar: 'إلى أين تقودك أعمالك اليومية في رأيك؟',
          en: 'Where do your daily tasks lead you, as you see it?',
        },
        { ar: 'إلى لا شيء', en: 'Nowhere' },
        { ar: 'إلى شيء يهمني', en: 'To something that matters to me' },
      ],
    }),
    ...about('existentialVerificationFactor', {
      useAbilities: [
        {
          ar: 'كم تستخدم من قدراتك في حياتك؟',
          en: 'How much of what you are able to do do you use in your life?',
        },
        { ar: 'لا أكاد أستخدم شيئًا منها', en: 'Hardly any of it' },
        { ar: 'أستخدمها كلها', en: 'All of it' },
      ],
      decideForMyself: [
        { ar: 'من يقرر كيف تسير حياتك؟', en: 'Who decides how your life goes?' },
        { ar: 'الآخرون أو الظروف', en: 'Others, or circumstances' },
        { ar: 'أنا في معظم الأحيان', en: 'I do, most of the time' },
      ],
      beMyself: [
        {
          ar: 'كم مرة تكون على طبيعتك مع الآخرين؟',
          en: 'How often are you yourself among other people?',
        },
        never,
        always,
      ],
      matterToOthers: [
        {
          ar: 'كم يعني ما تقدمه لمن حولك؟',
          en: 'How much does what you do mean to the people around you?',
        },
        nothing,
        aLot,
      ],
      valueOfAchievements: [
        {
          ar: 'ما قيمة ما أنجزته حتى الآن في نظرك؟',
          en: 'How do you value what you have achieved so far?',
        },
        { ar: 'لا قيمة له', en: 'It is worth nothing' },
        { ar: 'قيمته كبيرة', en: 'It is worth a great deal' },
      ],
      learnFromHardship: [
        { ar: 'ماذا تركت لك الأوقات الصعبة؟', en: 'What have hard times left you with?' },
        { ar: 'الألم وحده', en: 'Only pain' },
        { ar: 'قوة وفهمًا أيضًا', en: 'Strength and insight too' },
      ],
      takeResponsibility: [
        {
          ar: 'إلى أي حد تتحمل مسؤولية اختياراتك؟',
          en: 'How far do you take responsibility for your choices?',
        },
        { ar: 'لا أتحملها إطلاقًا', en: 'Not at all' },
        { ar: 'أتحملها كاملة', en: 'Fully' },
      ],
      actOnValues: [
        { ar: 'كم مرة تتصرف بما تراه صوابًا؟', en: 'How often do you act as you believe is right?' },
        never,
        always,
      ],
      growAsPerson: [
        {
          ar: 'كم نضجت شخصيتك في السنوات الأخيرة؟',
          en: 'How much have you grown as a person in recent years?',
        },
        { ar: 'لم تنضج إطلاقًا', en: 'Not at all' },
        { ar: 'نضجت كثيرًا', en: 'Very much' },
      ],
      leaveSomethingGood: [
        {
          ar: 'كم سيبقى من أثر طيب لما تفعله؟',
          en: 'How much good will remain of what you do?',
        },
        nothing,
        aLot,
      ],
    }),
    ...about('positiveLifeAnxietyFactor', {
      thinkAboutMeaning: [
        {
          ar: 'ماذا يفعل بك التفكير في معنى حياتك؟',
          en: 'What does thinking about the meaning of your life do to you?',
        },
        { ar: 'يُثقل عليّ', en: 'It weighs me down' },
        { ar: 'يساعدني على اختيار طريقي', en: 'It helps me choose my way' },
      ],
      worryMovesMe: [
        {
          ar: 'حين تقلق على مستقبلك، إلى أين يقودك القلق؟',
          en: 'When you worry about your future, where does the worry lead?',
        },
        { ar: 'يوقفني عن كل شيء', en: 'It stops me from doing anything' },
        { ar: 'يدفعني إلى أن أفعل شيئًا', en: 'It gets me to do something' },
      ],
      timeIsPrecious: [
        {
          ar: 'ماذا يفعل بك الإحساس بمرور الوقت؟',
          en: 'What does the feeling that time goes by do to you?',
        },
        { ar: 'يسلبني الرغبة', en: 'It takes away my drive' },
        { ar: 'يدفعني إلى استغلال وقتي', en: 'It makes me use my time well' },
      ],
      faceUncertainty: [
        {
          ar: 'كيف تواجه ما لا تستطيع معرفته مسبقًا؟',
          en: 'How do you meet what you can’t know in advance?',
        },
        { ar: 'أتجنبه', en: 'I avoid it' },
        { ar: 'أواجهه بشجاعة', en: 'With courage' },
      ],
      changeWhatStandsStill: [
        {
          ar: 'حين تشعر بأن حياتك توقفت، ماذا تفعل؟',
          en: 'What do you do when your life seems to stand still?',
        },
        { ar: 'لا أفعل شيئًا', en: 'Nothing' },
        { ar: 'أغيّر شيئًا فيها', en: 'I change something' },
      ],
    }),
    ...about('existentialRichnessFactor', {
      fullLife: [
        { ar: 'كيف تبدو لك حياتك؟', en: 'How does your life feel to you?' },
        { ar: 'فارغة', en: 'Empty' },
        { ar: 'غنية ومليئة', en: 'Rich and full' },
      ],
      newThings: [
        { ar: 'كم تحمل أيامك من جديد؟', en: 'How much that is new do your days bring?' },
        { ar: 'كلها متشابهة', en: 'They are all the same' },
        { ar: 'فيها دائمًا شيء جديد', en: 'There is always something new' },
      ],
      noticeBeauty: [
        {
          ar: 'كم مرة يلامسك شيء جميل، كمنظر أو كلمة؟',
          en: 'How often does something beautiful touch you, such as a view or a word?',
        },
        never,
        everyDay,
      ],
      enrichedByPeople: [
        {
          ar: 'ماذا يضيف الناس من حولك إلى حياتك؟',
          en: 'What do the people around you add to your life?',
        },
        nothing,
        aLot,
      ],
    }),
    ...about('qualityOfLifeFactor', {
      energy: [
        { ar: 'ما مقدار طاقتك خلال اليوم؟', en: 'How much energy do you have during the day?' },
        { ar: 'لا طاقة لديّ', en: 'None' },
        { ar: 'طاقة وافرة', en: 'Plenty' },
      ],
      rest: [
        { ar: 'كيف تنام وترتاح؟', en: 'How well do you sleep and rest?' },
        { ar: 'بشكل سيئ جدًا', en: 'Very badly' },
        { ar: 'بشكل جيد جدًا', en: 'Very well' },
      ],
      timeForJoys: [
        {
          ar: 'كم لديك من الوقت لما تستمتع به؟',
          en: 'How much time do you have for what you enjoy?',
        },
        { ar: 'لا وقت لديّ', en: 'None' },
        { ar: 'وقت كافٍ', en: 'Enough' },
      ],
      somebodyThere: [
        {
          ar: 'لو احتجت إلى المساعدة، هل ستجد أحدًا بجانبك؟',
          en: 'If you needed help, would somebody be there for you?',
        },
        { ar: 'لن أجد أحدًا', en: 'Nobody' },
        { ar: 'بالتأكيد', en: 'Certainly' },
      ],
      balance: [
        {
          ar: 'كيف تتوازن حياتك بين العمل والأسرة والراحة؟',
          en: 'How well are work, family and rest balanced in your life?',
        },
        { ar: 'لا توازن بينها', en: 'Not at all' },
        { ar: 'متوازنة تمامًا', en: 'Completely' },
      ],
      innerCalm: [
        { ar: 'ما مقدار الهدوء في داخلك؟', en: 'How calm do you feel inside?' },
        { ar: 'لا هدوء إطلاقًا', en: 'Not calm at all' },
        { ar: 'هدوء تام', en: 'Completely calm' },
      ],
      atHome: [
        { ar: 'كيف تشعر في المكان الذي تعيش فيه؟', en: 'How do you feel in the place where you live?' },
        { ar: 'بضيق شديد', en: 'Very uncomfortable' },
        { ar: 'براحة تامة', en: 'Completely at ease' },
      ],
    }),
    ...about('existentialSatisfactionFactor', {
      content: [
        { ar: 'ما مدى رضاك عن حياتك عمومًا؟', en: 'All in all, how content are you with your life?' },
        { ar: 'لا أرضى عنها إطلاقًا', en: 'Not at all' },
        { ar: 'أرضى عنها تمامًا', en: 'Completely' },
      ],
      grateful: [
        {
          ar: 'كم مرة تشعر بالامتنان لما لديك؟',
          en: 'How often do you feel grateful for what you have?',
        },
        never,
        everyDay,
      ],
      keepMyLife: [
        {
          ar: 'لو بدأت من جديد، كم ستُبقي من حياتك كما هي؟',
          en: 'If you began again, how much of your life would you keep as it is?',
        },
        nothing,
        { ar: 'كلها تقريبًا', en: 'Nearly all of it' },
      ],
      peaceWithThePast: [
        { ar: 'إلى أي حد تصالحت مع ماضيك؟', en: 'How far have you made peace with your past?' },
        { ar: 'لم أتصالح معه إطلاقًا', en: 'Not at all' },
        { ar: 'تصالحت معه تمامًا', en: 'Completely' },
      ],
    }),
  ],
  bands: {
    lowProbabilityV3: {
      below: 137,
      name: { ar: 'منخفض', en: 'Low' },
      title: { ar: 'ما زلت تبحث عن المعنى', en: 'You are still looking for meaning' },
      description: {
        ar: 'تشير إجاباتك إلى أنك تجد القليل من المعنى في حياتك الآن. هذا شعور ثقيل، لكنه يتغير. كثيرًا ما يعود المعنى من باب صغير: مساعدة شخص، أو عمل تتقنه، أو لقاء مع من تحب. اختر واحدًا منها لهذا الأسبوع.\nوإذا بقي الفراغ أسابيع، فتحدث مع مختص؛ فقد يكون من علامات الاكتئاب، وله علاج.',
        en: 'Your answers show that you find little meaning in your life at the moment. That is a heavy feeling, and it can change. Meaning often comes back in small ways: helping somebody, doing a thing you are good at, meeting someone you love. Choose one of them for this week.\nIf the emptiness stays for weeks, talk to a specialist. It can be a sign of depression, which can be treated.',
      },
      help,
    },
    averageProbabilityV3: {
      below: 205,
      name: { ar: 'متوسط', en: 'Average' },
      title: { ar: 'تجد المعنى في جزء من حياتك', en: 'You find meaning in part of your life' },
      description: {
        ar: 'تشير إجاباتك إلى أن في حياتك ما يعني لك الكثير، وفيها ما يبدو لك بلا غاية. انتبه إلى اللحظات التي تشعر فيها بأنك في مكانك، وامنحها وقتًا أكثر. وما يستنزفك دون فائدة، ففكّر كيف تقلل منه.',
        en: 'Your answers show that some of your life means a lot to you, while other parts seem to lack a purpose. Notice the moments when you feel in the right place, and give them more time. Think about how to have less of what only drains you.',
      },
    },
    highProbabilityV3: {
      name: { ar: 'مرتفع', en: 'High' },
      title: { ar: 'حياتك مليئة بالمعنى', en: 'Your life is full of meaning' },
      description: {
        ar: 'تشير إجاباتك إلى أنك تعرف ما تعيش من أجله، وهذا يمنحك القوة في الأوقات الصعبة أيضًا. حافظ على ما يمنحك المعنى حين تزدحم أيامك، وشاركه مع من حولك.',
        en: 'Your answers show that you know what you live for, and this gives you strength in hard times too. Keep room for what gives you meaning when your days are busy, and share it with the people around you.',
      },
    },
  },
  factors: {
    lifeGoalsFactor: {
      name: { ar: 'أهداف الحياة', en: 'Goals in life' },
      from: { Average: 28, High: 45 },
      descriptions: {
        High: {
          ar: 'تعرف ما تريد وتسعى إليه. اسأل نفسك بين حين وآخر إن كانت أهدافك ما زالت تناسبك.',
          en: 'You know what you want and keep working towards it. Ask yourself now and then whether your goals still suit you.',
        },
        Average: {
          ar: 'لديك أهداف، لكنها ليست دائمًا واضحة أو قريبة. اكتب أهمها، ثم اكتب أول خطوة صغيرة نحوه.',
          en: 'You have goals, but they aren’t always clear or close. Write down the one that matters most, and the first small step towards it.',
        },
        Low: {
          ar: 'لا ترى أمامك أهدافًا كثيرة الآن. ابدأ بشيء صغير: ما الذي تود أن تنجزه قبل نهاية هذا الأسبوع؟',
          en: 'You see few goals ahead of you at the moment. Begin small: what would you like to have done by the end of this week?',
        },
      },
    },
    existentialVerificationFactor: {
      name: { ar: 'تحقيق الذات', en: 'Self-fulfilment' },
      from: { Average: 31, High: 50 },
      descriptions: {
        High: {
          ar: 'تستخدم قدراتك وتقرر لنفسك. شارك ما تتقنه مع غيرك؛ فهذا يفيدهم ويفيدك.',
          en: 'You use your abilities and decide for yourself. Share what you are good at: it helps others and does you good.',
        },
        Average: {
          ar: 'تعيش جزءًا مما تقدر عليه. فكّر في موهبة أهملتها مؤخرًا، وامنحها ساعة هذا الأسبوع.',
          en: 'You live part of what is in you. Think of a talent that has had no room lately, and give it an hour this week.',
        },
        Low: {
          ar: 'كثير مما تقدر عليه لا يجد مكانًا في حياتك الآن. اسأل شخصًا يعرفك جيدًا عما تتقنه، وابدأ من هناك.',
          en: 'Much of what you are able to do finds no room in your life at the moment. Ask somebody who knows you well what you are good at, and begin there.',
        },
      },
    },
    positiveLifeAnxietyFactor: {
      name: { ar: 'القلق الإيجابي', en: 'Worry that helps' },
      from: { Average: 16, High: 25 },
      descriptions: {
        High: {
          ar: 'حين يقلقك أمر، تفعل شيئًا حياله. واسمح لنفسك بالراحة أيضًا؛ فليس كل شيء يُحل فورًا.',
          en: 'When something worries you, you do something about it. Allow yourself some rest too: not everything has to be solved at once.',
        },
        Average: {
          ar: 'يدفعك القلق أحيانًا ويوقفك أحيانًا أخرى. حين يأتي، اسأل نفسك: ما الذي أستطيع فعله اليوم؟',
          en: 'Worry sometimes gets you going and sometimes holds you back. When it comes, ask yourself: what can I do about it today?',
        },
        Low: {
          ar: 'يُثقل القلق عليك الآن أكثر مما يدفعك. اكتب ما يقلقك، وافصل ما تستطيع تغييره عما لا تستطيع. وإذا لم يتركك القلق، فيمكن لمختص أن يساعدك.',
          en: 'At the moment worry weighs on you more than it moves you. Write down what worries you, and separate what you can change from what you can’t. If it doesn’t let go of you, a specialist can help.',
        },
      },
    },
    existentialRichnessFactor: {
      name: { ar: 'ثراء الحياة', en: 'Richness of life' },
      from: { Average: 13, High: 20 },
      descriptions: {
        High: {
          ar: 'أيامك مليئة بأشخاص ولحظات تعني لك الكثير. احفظ لها وقتًا حين تكثر مشاغلك.',
          en: 'Your days are full of people and moments that mean a lot to you. Keep time for them when you are busy.',
        },
        Average: {
          ar: 'بعض أيامك مليء وبعضها فارغ. خطط لشيء واحد هذا الأسبوع لم تفعله منذ زمن.',
          en: 'Some of your days are full and some are empty. Plan one thing for this week that you haven’t done for a long time.',
        },
        Low: {
          ar: 'تبدو لك أيامك فارغة الآن. يكفي تغيير صغير للبداية: طريق آخر إلى البيت، أو مكالمة مع صديق قديم، أو ساعة في الهواء الطلق.',
          en: 'Your days feel rather empty at the moment. A small change is enough to begin with: another way home, a call to an old friend, an hour outside.',
        },
      },
    },
    qualityOfLifeFactor: {
      name: { ar: 'جودة الحياة', en: 'Quality of life' },
      from: { Average: 22, High: 35 },
      descriptions: {
        High: {
          ar: 'لديك طاقة وراحة وأشخاص يقفون بجانبك. اعتنِ بذلك؛ فهو يحملك في الأوقات الصعبة.',
          en: 'You have energy, rest and people who stand by you. Look after that: it carries you through hard times.',
        },
        Average: {
          ar: 'في حياتك اليومية ما يريحك وما يرهقك. اختر أمرًا واحدًا، كالنوم أو وقت الفراغ، وحسّنه قليلًا.',
          en: 'Some of your everyday life does you good, and some of it costs you strength. Choose one thing, such as sleep or free time, and improve it a little.',
        },
        Low: {
          ar: 'تأخذ منك الحياة اليومية الكثير من القوة الآن. ابدأ بالنوم والراحة، واطلب من أحد أن يخفف عنك بعض المهام. وإذا بقي التعب أسابيع، فراجع طبيبًا.',
          en: 'Everyday life costs you a lot of strength at the moment. Begin with sleep and rest, and ask somebody to take a task off your hands. If the tiredness stays for weeks, see a doctor.',
        },
      },
    },
    existentialSatisfactionFactor: {
      name: { ar: 'الرضا عن الحياة', en: 'Contentment with life' },
      from: { Average: 13, High: 20 },
      descriptions: {
        High: {
          ar: 'ترضى عن حياتك وتصالحت مع ما مضى. تذكّر في الأيام الصعبة ما تمتن له اليوم.',
          en: 'You are content with your life and at peace with what has been. On harder days, remember what you are grateful for today.',
        },
        Average: {
          ar: 'ترضى عن كثير من حياتك، لا عنها كلها. حدد أكثر ما ينقصك؛ فقد يصبح هدفًا لك.',
          en: 'You are content with much of your life, but not with all of it. Name what you miss most: it can become a goal.',
        },
        Low: {
          ar: 'لا ترضى عن حياتك الآن. كن صبورًا مع نفسك كما تصبر على صديق عزيز، وتحدث مع شخص تثق به.',
          en: 'You are not content with your life at the moment. Be as patient with yourself as with a good friend, and talk to somebody you trust.',
        },
      },
    },
  },
  maximum: 273,
  ringColor: '#E53068',
  bestAnswer: 7,
  reference: {
    text: {
      // The study's author can't be looked up, and is left out.
      ar: 'تتبع هذه الأداة دراسة في الصحة النفسية - كلية التربية بكفر الشيخ - 1998',
      en: 'This tool follows a study in mental health - Faculty of Education, Kafr El-Sheikh - 1998',
    },
    isNamedFirst: true,
  },
  invitation: {
    ar: 'ما الذي يعطي أيامك معنى؟ مقياس يساعدك على التفكير فيه.',
    en: 'What gives your days meaning? This assessment helps you to think about it.',
  },
  shared: {
    ar: 'أجريت مقياس معنى الحياة في هالفيو. مقدار المعنى في حياتي:',
    en: 'I took the meaning of life assessment on Halvio. How much meaning I find:',
  },
  save: withPatient(setMolScale),
};

/**
 * The limits of the parts follow one pattern. With n questions in a part, Average starts at 3n + 1
 * and High at 5n, so Low reaches up to an average answer of 3, and High begins at an average
 * answer of 5. Goals in life has nine questions, which gives 28 and 45; self-fulfilment has ten,
 * which gives 31 and 50; the parts with four questions have 13 and 20. Adding a question to a part
 * therefore means moving both of its limits, and raising maximum by 7. The name given to about is
 * a plain string, so a misspelt part wouldn’t be caught there by the compiler.
 */
const MolAssessment = questionsOf(meaningOfLife);
/**
 * The overall bands have limits of their own, which aren’t the sums of the limits of the parts.
 * Answering 4 throughout gives 156, which is average overall, and 36 of 63 for goals in life,
 * which is Average there too. Answering 5 throughout gives 195, still below 205 and so average
 * overall, although each part then just reaches High. A change to one set of limits doesn’t carry
 * over to the other. The lowest band is the only one with help, which is imported from the phq
 * module, so an edit there shows up here as well. For save, setMolScale is wrapped by withPatient
 * once, at load.
 */
export default MolAssessment;

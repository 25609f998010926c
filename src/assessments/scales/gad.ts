/*
 * Describes the anxiety measure as plain data and hands it to `questionsOf`, whose result is the
 * default export. `ask` gives each of the seven texts the same four choices, worth 0 to 3, so the
 * values add up to between 0 and 21, and 21 is the `maximum` that fills the ring. The bands cut
 * that range by their `below`: 0 to 10, 11 to 15, and the last one takes 16 to 21. Answers leave
 * through `save`, or through `change` when the last saved result is altered. The choices and the
 * source text are exported separately, so another measure can share them.
 */
import {
  setMyGeneralizedAnxietyDisorderAssessment,
  updateMyGeneralizedAnxietyDisorderAssessment,
} from '@/server/assessments';
import { ask, type Choice, inBoth, type ScaleContents } from './contents';
import { questionsOf } from '../questions/QuestionScreen';

/** The source of this measure and of the one for depression. */
export const questionnaires = inBoth(
  'Copyright © 1999 Pfizer Inc. All rights reserved. Reproduced with permission. PRIME-MD® is a trademark of Pfizer Inc. A2663B 10-04-2005',
);

/** How often something has bothered somebody over the past two weeks. */
export const howOften: Choice[] = [
  { value: 0, label: { ar: 'أبدًا', en: 'Not at all' } },
  { value: 1, label: { ar: 'عدة أيام', en: 'Several days' } },
  { value: 2, label: { ar: 'أكثر من نصف الأيام', en: 'More than half the days' } },
  { value: 3, label: { ar: 'كل يوم تقريبًا', en: 'Nearly every day' } },
];

/** Anxiety over the past two weeks. */
export const gad: ScaleContents = {
  kind: 'gad-test',
  lead: {
    ar: 'خلال الأسبوعين الماضيين، كم مرة ضايقك ما يلي؟',
    en: 'Over the last two weeks, how often have you been bothered by this?',
  },
  questions: ask(
    {
      feelingVeryAnger: {
        ar: 'الشعور بالعصبية أو القلق أو التوتر الشديد',
        en: 'Feeling nervous, anxious, or on edge',
      },
      cannotControlAnxiety: {
        ar: 'عدم القدرة على إيقاف القلق أو السيطرة عليه',
        en: 'Not being able to stop or control worrying',
      },
      extremeAnxietyWhenRelax: {
        ar: 'القلق الزائد بشأن أمور مختلفة',
        en: 'Worrying too much about different things',
      },
      difficultiesOnRelaxing: { ar: 'صعوبة في الاسترخاء', en: 'Trouble relaxing' },
      cannotStayQuite: {
        ar: 'عدم الاستقرار إلى حد يصعب معه الجلوس بهدوء',
        en: 'Being so restless that it is hard to sit still',
      },
      getAngerVeryQuick: {
        ar: 'سرعة الانزعاج أو سهولة الغضب',
        en: 'Becoming easily annoyed or irritable',
      },
      alwaysFeelScare: {
        ar: 'الشعور بالخوف كأن شيئًا سيئًا قد يحدث',
        en: 'Feeling afraid, as if something awful might happen',
      },
    },
    howOften,
  ),
  bands: {
    Mild_anxiety: {
      below: 11,
      name: { ar: 'قلق خفيف', en: 'Mild anxiety' },
      description: {
        ar: [
          'تشير إجاباتك إلى قلق قليل أو خفيف خلال الأسبوعين الماضيين. القلق من حين إلى آخر جزء من حياة كل إنسان.',
          'يخفّ القلق غالبًا مع النوم المنتظم والحركة كل يوم والتقليل من القهوة. وإن بقي يشغلك، فالحديث مع مختص يفيدك مهما كانت النتيجة.',
        ].join('\n'),
        en: [
          'Your answers point to little or mild anxiety over the past two weeks. Some worry is part of everyone’s life.',
          'Regular sleep, moving every day and less coffee often ease it. If it keeps weighing on you, talking to a specialist can help, whatever the result.',
        ].join('\n'),
      },
    },
    Moderate_anxiety: {
      below: 16,
      name: { ar: 'قلق متوسط', en: 'Moderate anxiety' },
      description: {
        ar: [
          'تشير إجاباتك إلى قلق متوسط، وهذا قد يُتعب الجسد ويصعّب التركيز والراحة. لست وحدك في ذلك، والقلق من أكثر ما يستجيب للعلاج.',
          'ننصحك بجلسة مع مختص، فهو يساعدك على فهم ما يثير قلقك وعلى طرق تهدّئه. هذه النتيجة ليست تشخيصًا.',
        ].join('\n'),
        en: [
          'Your answers point to moderate anxiety, which can tire the body and make it hard to focus or rest. You are not alone in this, and anxiety responds well to treatment.',
          'We suggest a session with a specialist, who can help you understand what sets it off and what calms it. This result is not a diagnosis.',
        ].join('\n'),
      },
    },
    Server_anxiety: {
      name: { ar: 'قلق شديد', en: 'Severe anxiety' },
      description: {
        ar: [
          'تشير إجاباتك إلى قلق شديد في هذه الفترة. ما تمر به مرهق حقًا، وهو قابل للعلاج.',
          'ننصحك بأن تتحدث مع مختص في أقرب وقت، وبأن تخبر شخصًا تثق به بما تشعر به. هذه النتيجة ليست تشخيصًا، لكنها سبب كافٍ لطلب المساعدة.',
        ].join('\n'),
        en: [
          'Your answers point to severe anxiety at the moment. What you are going through is truly exhausting, and it can be treated.',
          'We suggest talking to a specialist soon, and telling someone you trust how you feel. This result is not a diagnosis, but it is reason enough to ask for help.',
        ].join('\n'),
      },
    },
  },
  maximum: 21,
  ringColor: 'OrangeBase',
  reference: { text: questionnaires, isNamedFirst: true },
  invitation: {
    ar: 'أسئلة قصيرة تبيّن لك مقدار القلق في أيامك وما قد يخففه.',
    en: 'A few short questions that show how much anxiety there is in your days, and what may ease it.',
  },
  shared: {
    ar: 'أجريت مقياس القلق في هالفيو، ونتيجتي:',
    en: 'I took the anxiety assessment on Halvio. My result:',
  },
  save: setMyGeneralizedAnxietyDisorderAssessment,
  change: updateMyGeneralizedAnxietyDisorderAssessment,
};

/**
 * Runs once, while the module loads, so each importer gets the same value. `gad`, `howOften` and
 * `questionnaires` must stand above this call, because a constant read before its own line throws.
 * The numbers in `gad` depend on each other: a total of 15 is still below 16 and therefore
 * moderate, while 16 passes both limits and falls to the last band. Adding a question or a choice
 * moves the highest total, so `maximum`, the limits of the bands and the hand-written `questions:
 * 7` in the catalogue have to move with it. `reviewUpTo: 15` there ends exactly where the middle
 * band does.
 */
const MyGAD = questionsOf(gad);
/**
 * A dynamic import finds this under `default`, while `gad` stays a named export for code that
 * needs the contents themselves. Importing either one runs the whole module, the call above
 * included.
 */
export default MyGAD;

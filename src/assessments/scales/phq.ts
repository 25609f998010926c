/*
 * Holds a questionnaire of nine questions about mood, together with the help that goes with its
 * results. The help text is put together once at loading from `numbers` and the shared help lines,
 * and the same object hangs on each band, so no total leads to a result without it. Totals are
 * matched to the first band that fits, in written order: 4 is very low, 5 is low, 20 and above is
 * severe. `thinksOfHarm` works beside the total, on one answer alone. The answers to choose from
 * come from the anxiety measure, so changing them there changes this questionnaire too.
 */
import { type Fields, type LocalText } from '@/server/app-types';
import { setMyQuestionnaireInterpretation, updateMyQuestionnaireInterpretation } from '@/server/assessments';
import { helpAbroad, type HelpLine, helpLines } from '@/shared/help-lines';
import { ask, type ScaleContents } from './contents';
import { howOften, questionnaires } from './gad';
import { questionsOf } from '../questions/QuestionScreen';

/** Whom to call with thoughts of self-harm. */
export const numbers: HelpLine[] = ['emergencies', 'healthMinistry', 'mentalHealth'];

/** Where to find help at once. It stands below every result: one answer of nine counts little in the total. */
export const help: LocalText = {
  ar: [
    'إن راودتك أفكار بأن تؤذي نفسك فلا تبقَ وحدك معها. تحدث الآن مع شخص قريب منك أو اطلب المساعدة بالهاتف.',
    helpAbroad.ar,
    ...numbers.map((line) => `${helpLines[line].nameAr.trim()}: ${helpLines[line].number}`),
  ].join('\n'),
  en: [
    'If you have thoughts of hurting yourself, please don’t stay alone with them. Talk to somebody close to you now, or call for help.',
    helpAbroad.en,
    ...numbers.map((line) => `${helpLines[line].nameEn.trim()}: ${helpLines[line].number}`),
  ].join('\n'),
};

/** Whether somebody who gave these answers may be in danger, whatever the total says. */
export const thinksOfHarm = ({ thinkingToHarmYourSelf }: Fields) => Number(thinkingToHarmYourSelf) > 0;

/** Depression over the past two weeks. */
export const phq: ScaleContents = {
  kind: 'phq-test',
  lead: {
    ar: 'خلال الأسبوعين الماضيين، كم مرة ضايقك ما يلي؟',
    en: 'Over the last two weeks, how often have you been bothered by this?',
  },
  questions: ask(
    {
      loseEnjoymentByDoingSomething: {
        ar: 'قلة الاهتمام أو قلة الاستمتاع بممارسة الأشياء',
        en: 'Little interest or pleasure in doing things',
      },
      feelingSadAndDepressed: {
        ar: 'الشعور بالحزن أو ضيق الصدر أو اليأس',
        en: 'Feeling down, depressed, or hopeless',
      },
      issuedWithSleep: {
        ar: 'صعوبة في النوم أو نوم متقطع أو النوم أكثر من المعتاد',
        en: 'Trouble falling or staying asleep, or sleeping too much',
      },
      feelingTired: { ar: 'الشعور بالتعب أو قلة الطاقة', en: 'Feeling tired or having little energy' },
      appetiteLoss: {
        ar: 'قلة الشهية أو الإفراط في الأكل',
        en: 'Poor appetite or overeating',
      },
      feelingUnSatisfiedAndFail: {
        ar: 'الشعور بعدم الرضا عن النفس، أو بالفشل، أو بأنك خذلت نفسك أو عائلتك',
        en: 'Feeling bad about yourself, or that you are a failure or have let yourself or your family down',
      },
      hardToFocusOnSomething: {
        ar: 'صعوبة في التركيز، مثلًا عند القراءة أو مشاهدة التلفاز',
        en: 'Trouble concentrating on things, such as reading or watching television',
      },
      lazzyMovementAndInteractionToExtremeLevel: {
        ar: 'بطء في الحركة أو الكلام إلى حد يلاحظه الآخرون، أو على العكس: تململ وكثرة حركة أكثر من المعتاد',
        en: 'Moving or speaking so slowly that other people could have noticed, or the opposite: being so restless that you move around much more than usual',
      },
      thinkingToHarmYourSelf: {
        ar: 'أفكار بأن الموت أفضل لك، أو بأن تؤذي نفسك بأي شكل',
        en: 'Thoughts that you would be better off dead, or of hurting yourself in some way',
      },
    },
    howOften,
  ),
  bands: {
    Very_Low_Risk: {
      below: 5,
      name: { ar: 'مجموع منخفض جدًا', en: 'Very low total' },
      description: {
        ar: 'مجموع إجاباتك منخفض جدًا. لكن إجابة واحدة قد تكون أهم من المجموع. إن كان في نفسك ما يثقل عليك، فيمكنك التحدث مع مختص مهما كانت النتيجة.',
        en: 'Your total is very low. But a single answer can matter more than the total. If something weighs on you, you can talk to a specialist whatever the result.',
      },
      help,
    },
    Low_Risk: {
      below: 10,
      name: { ar: 'مجموع منخفض', en: 'Low total' },
      description: {
        ar: [
          'مجموع إجاباتك منخفض. قد يدل على علامات اكتئاب خفيفة، وغالبًا ما تخفّ مع الوقت.',
          'خطوات صغيرة كل يوم تساعد: مشي قصير، ونوم في وقت ثابت، وحديث مع شخص ترتاح له. أعد المقياس بعد أسبوعين، وإن بقيت العلامات أو زادت فتحدث مع مختص.',
        ].join('\n'),
        en: [
          'Your total is low. It can point to mild signs of depression, which often ease after a while.',
          'Small steps each day help: a short walk, going to bed at the same time, a talk with somebody you feel at ease with. Take this assessment again in two weeks; if the signs stay or grow, talk to a specialist.',
        ].join('\n'),
      },
      help,
    },
    Moderate_Risk: {
      below: 15,
      name: { ar: 'اكتئاب متوسط', en: 'Moderate depression' },
      description: {
        ar: [
          'تشير إجاباتك إلى اكتئاب متوسط. ما تشعر به ليس ضعفًا ولا ذنبًا، وهو مما يستجيب للعلاج.',
          'ننصحك بجلسة مع مختص في الأيام القادمة لتفهما معًا ما تمر به وما يعينك. هذه النتيجة ليست تشخيصًا.',
        ].join('\n'),
        en: [
          'Your answers point to moderate depression. What you feel is neither weakness nor your fault, and it responds to treatment.',
          'We suggest a session with a specialist in the coming days, to understand together what you are going through and what helps. This result is not a diagnosis.',
        ].join('\n'),
      },
      help,
    },
    High_Risk: {
      below: 20,
      name: { ar: 'اكتئاب متوسط إلى شديد', en: 'Moderately severe depression' },
      description: {
        ar: [
          'تشير إجاباتك إلى اكتئاب يثقل على يومك. قد يبدو كل شيء صعبًا الآن، وهذا من الاكتئاب نفسه، وله علاج.',
          'ننصحك بأن تتحدث مع مختص في أقرب وقت، وبأن تخبر شخصًا تثق به كي لا تحمل هذا وحدك. هذه النتيجة ليست تشخيصًا.',
        ].join('\n'),
        en: [
          'Your answers point to a depression that weighs on your days. Everything may seem hard now; that is part of depression itself, and it can be treated.',
          'We suggest talking to a specialist soon, and telling somebody you trust, so that you don’t carry this alone. This result is not a diagnosis.',
        ].join('\n'),
      },
      help,
    },
    Severe_Risk: {
      name: { ar: 'اكتئاب شديد', en: 'Severe depression' },
      description: {
        ar: [
          'تشير إجاباتك إلى اكتئاب شديد. نقدّر أنك أجبت بصدق رغم صعوبة ما تمر به. الاكتئاب الشديد يُعالَج، وكثيرون تعافوا منه.',
          'لا تنتظر حتى يخفّ وحده: تحدث اليوم مع مختص أو طبيب، واطلب من شخص قريب أن يبقى على تواصل معك. هذه النتيجة ليست تشخيصًا، لكنها سبب كافٍ لطلب المساعدة الآن.',
        ].join('\n'),
        en: [
          'Your answers point to severe depression. Thank you for answering honestly in such a hard time. Severe depression can be treated, and many people have recovered from it.',
          'Don’t wait for it to pass by itself: talk to a specialist or a doctor today, and ask somebody close to stay in touch with you. This result is not a diagnosis, but it is reason enough to ask for help now.',
        ].join('\n'),
      },
      help,
    },
  },
  maximum: 27,
  ringColor: 'BlueBase',
  reference: { text: questionnaires, isNamedFirst: true },
  invitation: {
    ar: 'أسئلة قصيرة عن المزاج والنوم والطاقة، تساعدك على فهم ما تمر به.',
    en: 'A few short questions about mood, sleep and energy that help you to understand what you’re going through.',
  },
  shared: {
    ar: 'أجريت مقياس الاكتئاب في هالفيو، ونتيجتي:',
    en: 'I took the depression assessment on Halvio. My result:',
  },
  save: setMyQuestionnaireInterpretation,
  change: updateMyQuestionnaireInterpretation,
};

/**
 * Made once at loading, so `phq` and, before it, `numbers` and `help` must already stand above.
 * The keys of the questions are more than labels: `thinksOfHarm` reads `thinkingToHarmYourSelf` by
 * name, and renaming it in one place only would make the check false for everybody, since
 * `Number(undefined)` is NaN and NaN > 0 is false. The check matters most for low totals: a 3 on
 * that question and 0 on the rest makes 3, which lies in the lowest band, yet the check is true.
 * An answer kept as the text '1' counts as well, because it is turned into a number first.
 */
const MyPHQ = questionsOf(phq);
export default MyPHQ;

import { type RelationRole } from '@/server/assessments';
import { type HelpLine } from '@/shared/help-lines';
import { type PictureName } from './pictures';

type Result = {
  picture: PictureName;
  ar: string[];
  en: string[];
  /** Stand below the last paragraph, which leads to them. */
  whomToCall?: HelpLine[];
};

/** What the patient reads at the end: a headline, what it means, and what to do next. */
export const results: Record<RelationRole, Result> = {
  narcissistic: {
    picture: 'nrs-male',
    ar: [
      'احتياجك يأخذ المساحة الأكبر',
      'تقول إجاباتك إن حاجتك إلى التقدير، أو إلى أن تكون على حق، تسبق أحيانًا ما يشعر به الطرف الآخر.',
      'هذه الأسئلة ليست تشخيصًا، ولا تقول من أنت. وكثيرًا ما يختبئ خلف هذه الحاجة خوف من ألّا نكون كافين.',
      'جرّب في خلافكما القادم أن تستمع حتى النهاية، ثم أن تقول بكلماتك ما فهمته قبل أن ترد. وإن كان الغضب يغلبك، أو كان الطرف الآخر يخاف منك، فتحدث مع مختص: هذا شيء يمكن أن يتغير.',
    ],
    en: [
      'Your needs take up most of the room',
      'Your answers say that your wish to be valued, or to be right, sometimes comes before what the other person feels.',
      'These questions are no diagnosis, and they don’t say who you are. Behind this wish there is often a fear of not being enough.',
      'In your next disagreement, try to listen to the end, and say in your own words what you’ve understood before you reply. If anger gets the better of you, or the other person is afraid of you, talk to a specialist: this can change.',
    ],
  },
  victim: {
    picture: 'nrs-female',
    ar: [
      'تحمل في هذه العلاقة أكثر من نصيبك',
      'تقول إجاباتك إنك تتنازل كثيرًا، وتشكّ في نفسك، ولا تجد مشاعرك مكانًا كافيًا.',
      'ما تشعر به مهم، وليس ذنبك. لا تحكم هذه الأسئلة على أحد، لكنها سبب كافٍ لأن تتحدث مع شخص تثق به، أو مع مختص.',
      'إن كنت تتعرض للإهانة أو التهديد أو الأذى، فلست وحدك. هنا من يسمعك ويساعدك:',
    ],
    en: [
      'You carry more than your share',
      'Your answers say that you give in a lot, doubt yourself, and find little room for what you feel.',
      'What you feel matters, and it isn’t your fault. These questions judge nobody, but they’re reason enough to talk to someone you trust, or to a specialist.',
      'If you are being insulted, threatened or hurt, you’re not alone. Here are people who listen and help:',
    ],
    whomToCall: ['familySafety', 'mentalHealth', 'emergencies'],
  },
  neutral: {
    picture: 'nrs-couple',
    ar: [
      'فيها مكان لكما معًا',
      'تقول إجاباتك إن كلًّا منكما يُسمع في أغلب الأحيان، وإن الخلاف بينكما يمكن أن ينتهي بخير.',
      'لا توجد علاقة بلا أيام صعبة. وإن توقفت عند سؤال منها، فقد يستحق أن تتحدثا عنه في وقت هادئ.',
      'وإن كان في العلاقة ما يؤلمك ولم تسأل عنه هذه الأسئلة، فثق بما تشعر به. يمكنك الحديث عنه مع مختص في أي وقت.',
    ],
    en: [
      'There is room for both of you',
      'Your answers say that each of you is heard most of the time, and that your disagreements can end well.',
      'No relationship is without hard days. If one of the questions made you pause, it may be worth talking about at a quiet moment.',
      'And if something hurts that these questions didn’t ask about, trust what you feel. You can talk about it with a specialist at any time.',
    ],
  },
};

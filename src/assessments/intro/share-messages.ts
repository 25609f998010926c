import { type TestKind } from '@/foundation/store/types';
import { type LocalText } from '@/server/app-types';

/** What a friend reads above the link. None says how the one who shares is doing. */
export const shareMessages: Record<TestKind, LocalText> = {
  'gad-test': {
    ar: 'أسئلة قصيرة تبيّن لك مقدار القلق في أيامك وما قد يخففه.',
    en: 'A few short questions that show how much anxiety there is in your days, and what may ease it.',
  },
  'phq-test': {
    ar: 'أسئلة قصيرة عن المزاج والنوم والطاقة، تساعدك على فهم ما تمر به.',
    en: 'A few short questions about mood, sleep and energy that help you to understand what you’re going through.',
  },
  'selfEsteem-test': {
    ar: 'كيف ترى نفسك؟ مقياس قصير لتقدير الذات.',
    en: 'How do you see yourself? A short self-esteem assessment.',
  },
  'ocd-test': {
    ar: 'أفكار تتكرر وأفعال يصعب تركها: مقياس يبيّن كم تأخذ من اليوم.',
    en: 'Thoughts that come back, things that are hard to leave undone: this assessment shows how much of the day they take.',
  },
  'burnout-test': {
    ar: 'هل يستنزفك العمل؟ مقياس يبيّن لك مدى الإنهاك ومن أين تبدأ الراحة.',
    en: 'Is work wearing you out? This assessment shows how much, and where to begin resting.',
  },
  'shyness-scale-test': {
    ar: 'هل يمنعك الخجل من الكلام أحيانًا؟ مقياس قصير عن الخجل.',
    en: 'Does shyness sometimes keep you from speaking? A short shyness assessment.',
  },
  'npd-test': {
    ar: 'كيف ترى نفسك بين الآخرين؟ مقياس قصير للشخصية النرجسية.',
    en: 'How do you see yourself beside others? A short assessment of the narcissistic personality.',
  },
  'meaning-of-life-test': {
    ar: 'ما الذي يعطي أيامك معنى؟ مقياس يساعدك على التفكير فيه.',
    en: 'What gives your days meaning? This assessment helps you to think about it.',
  },
  'psychological-wellBeing-test': {
    ar: 'كيف حالك مع نفسك ومع الآخرين؟ مقياس قصير للرفاه النفسي.',
    en: 'How are you doing, with yourself and with others? A short well-being assessment.',
  },
  'marriage-readiness-test': {
    ar: 'قبل الزواج: مقياس يبيّن ما أنت مستعد له وما يستحق الحديث عنه.',
    en: 'Before a marriage: this assessment shows what you’re ready for, and what is worth talking about.',
  },
  'marriage-problem-solving-test': {
    ar: 'كل زوجين يختلفان. مقياس يبيّن كيف يجدان طريقهما معًا.',
    en: 'Every couple disagrees. This assessment shows how the two find their way out.',
  },
  'love-language-test': {
    ar: 'ما الذي يُشعرك بالحب أكثر؟ مقياس قصير للغة الحب.',
    en: 'What makes you feel most loved? A short love language assessment.',
  },
};

import { defineStrings } from '@/foundation/strings/define';

export const homeArticleTexts = defineStrings({
  en: {
    article_title_read: 'Narcissism in a relationship',
    article_title_start: 'Is your relationship wearing you out?',
    article_hint_start: 'A few short questions',
    readNow: 'Read now',
    startNow: 'Start now',
    toEndOfArticle: 'To the end of the article',
    toStartOfArticle: 'Back to the beginning',
    articleDetails1:
      'Some relationships slowly take away your peace of mind: you doubt yourself, and you weigh every word.',
    articleDetails2:
      'These questions are no diagnosis, neither of you nor of your partner. They help you to put what you feel into words.',
    articleDetails3: 'A specialist can talk about it with you, if you like.',
  },
  ar: {
    article_title_read: 'النرجسية في العلاقة',
    article_title_start: 'هل تستنزفك علاقتك؟',
    article_hint_start: 'بضعة أسئلة قصيرة',
    readNow: 'اقرأ الآن',
    startNow: 'ابدأ الآن',
    toEndOfArticle: 'إلى نهاية المقال',
    toStartOfArticle: 'العودة إلى البداية',
    articleDetails1: 'بعض العلاقات تأخذ راحة البال شيئًا فشيئًا: تشكّ في نفسك، وتحسب لكل كلمة حسابها.',
    articleDetails2: 'هذه الأسئلة ليست تشخيصًا، لا لك ولا للطرف الآخر. هي تساعدك على أن تسمّي ما تشعر به.',
    articleDetails3: 'يمكن لمختص أن يتحدث معك عن ذلك إن أردت.',
  },
});

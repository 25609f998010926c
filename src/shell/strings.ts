import { defineStrings } from '@/foundation/strings/define';

export const shellStrings = defineStrings({
  en: {
    home: 'Home',
    appointments: 'Sessions',
    community: 'Community',
    programs: 'Programs',
    menu: 'Menu',
    unreadMessages: 'Unread messages',
    newNotifications: 'New notifications',
    emailMissing: 'Your e-mail address is missing',
    previous: 'Previous',
    next: 'Next',
    finish: 'Finish',
    skip: 'Skip',
    updateNow: 'Update now',
    tryAgain: 'Try again',
    signInAgain: 'We need to make sure it’s you. Please sign in again.',
    cancelOpening: 'Cancel',
    errorWhenLoadingConsultant: 'We couldn’t open this specialist’s page. Please try again in a moment.',

    tensionMeasurement2Line: 'Anxiety assessment',
    beforeFAQDesc:
      'A few short questions about how tense or worried you have felt over the past two weeks. Your answers show how strong the anxiety is and what may help.',
    depressionMeasurement2Line: 'Depression assessment',
    beforeGadDesc:
      'A few short questions about your mood, sleep and energy over the past two weeks. Your answers show how heavy this time is for you and what may help.',
    SelfEsteemLineOne: 'Self-esteem assessment',
    SelfEsteem_Desc:
      'How do you see yourself? This assessment shows how much you value and accept who you are.',
    burnoutAssessment: 'Burnout assessment',
    burnoutAssessmentDescription:
      'Work can leave us empty. This assessment shows how exhausted you are by yours and where to begin recovering.',
    Y_BOCSLineOne: 'Obsessive-compulsive disorder assessment',
    beforeY_BOCS_Desc:
      'Thoughts that keep coming back, and things you feel you must repeat: this assessment shows how much room they take in your day.',
    shynessScale: 'Shyness assessment',
    shynessDescription:
      'This assessment shows how much shyness holds you back when you meet people or speak in front of them.',
    npdMeasurement: 'Narcissistic personality assessment',
    npdDesc: 'This assessment looks at how you see yourself beside others, and at what you expect from them.',
    molMeasurement: 'Meaning of life assessment',
    molDes: 'This assessment shows how much meaning and purpose you find in your life today.',
    marriageReadinessMeasurement: 'Marriage readiness assessment',
    marriageReadinessDes:
      'Thinking of marriage? This assessment shows what you are ready for and what is worth talking about first.',
    marriageProblemSolvingMeasurement: 'Marriage problem-solving assessment',
    marriageProblemSolvingDes:
      'Every couple disagrees. This assessment shows how the two of you find your way out of a disagreement.',
    PsychologicalMeasurement: 'Psychological well-being assessment',
    PsychologicalDes:
      'This assessment shows how well you are doing: with yourself, with others and with what each day asks of you.',
    loveLanguageMeasurement: 'Love language assessment',
    loveLanguageMeasurementDes:
      'Words, time, gifts, help or touch: find out what makes you feel loved and how you show your love.',
    weCareMessageForNotifications: 'We’d like to stay in touch',
    allowNotificationsFromSettings:
      'Turn on notifications in the settings, so that no message or session from your specialist passes you by.',
    goToSettings: 'Go to settings',
    notNow: 'Not now',
  },
  ar: {
    home: 'الرئيسية',
    appointments: 'جلساتي',
    community: 'المجتمع',
    programs: 'البرامج',
    menu: 'القائمة',
    unreadMessages: 'رسائل غير مقروءة',
    newNotifications: 'إشعارات جديدة',
    emailMissing: 'بريدك الإلكتروني غير مضاف',
    previous: 'السابق',
    next: 'التالي',
    finish: 'إنهاء',
    skip: 'تخطي',
    updateNow: 'حدّث الآن',
    tryAgain: 'حاول مرة أخرى',
    signInAgain: 'نحتاج إلى التأكد من هويتك. سجّل دخولك من جديد.',
    cancelOpening: 'إلغاء',
    errorWhenLoadingConsultant: 'تعذّر فتح صفحة المختص. حاول مرة أخرى بعد قليل.',

    tensionMeasurement2Line: 'مقياس القلق',
    beforeFAQDesc:
      'أسئلة قصيرة عن القلق والتوتر الذي شعرت به خلال الأسبوعين الماضيين. تبيّن لك إجاباتك شدة القلق وما قد يساعدك.',
    depressionMeasurement2Line: 'مقياس الاكتئاب',
    beforeGadDesc:
      'أسئلة قصيرة عن مزاجك ونومك وطاقتك خلال الأسبوعين الماضيين. تبيّن لك إجاباتك مدى ثقل هذه الفترة عليك وما قد يساعدك.',
    SelfEsteemLineOne: 'مقياس تقدير الذات',
    SelfEsteem_Desc: 'كيف ترى نفسك؟ يبيّن لك هذا المقياس مدى تقديرك لذاتك وتقبّلك لها.',
    burnoutAssessment: 'مقياس الاحتراق الوظيفي',
    burnoutAssessmentDescription:
      'قد يستنزفنا العمل. يبيّن لك هذا المقياس مدى الإنهاك الذي تشعر به ومن أين يبدأ التعافي.',
    Y_BOCSLineOne: 'مقياس الوسواس القهري',
    beforeY_BOCS_Desc:
      'أفكار تعود باستمرار وأفعال تشعر بأن عليك تكرارها: يبيّن لك هذا المقياس كم تأخذ من يومك.',
    shynessScale: 'مقياس الخجل',
    shynessDescription: 'يبيّن لك هذا المقياس إلى أي حد يعيقك الخجل عند لقاء الناس أو الحديث أمامهم.',
    npdMeasurement: 'مقياس الشخصية النرجسية',
    npdDesc: 'يتناول هذا المقياس نظرتك إلى نفسك مقارنةً بالآخرين وما تنتظره منهم.',
    molMeasurement: 'مقياس معنى الحياة',
    molDes: 'يبيّن لك هذا المقياس مقدار المعنى والغاية في حياتك اليوم.',
    marriageReadinessMeasurement: 'مقياس الاستعداد للزواج',
    marriageReadinessDes: 'هل تفكر في الزواج؟ يبيّن لك هذا المقياس مدى استعدادك وما يستحق الحديث عنه قبل ذلك.',
    marriageProblemSolvingMeasurement: 'مقياس حل المشكلات الزوجية',
    marriageProblemSolvingDes: 'كل زوجين يختلفان. يبيّن لك هذا المقياس كيف تتجاوزان خلافاتكما معًا.',
    PsychologicalMeasurement: 'مقياس الرفاه النفسي',
    PsychologicalDes: 'يبيّن لك هذا المقياس كيف حالك: مع نفسك ومع الآخرين ومع ما يطلبه منك كل يوم.',
    loveLanguageMeasurement: 'مقياس لغة الحب',
    loveLanguageMeasurementDes:
      'الكلمات أو الوقت أو الهدايا أو المساعدة أو اللمس: اكتشف ما يُشعرك بالحب وكيف تعبّر عنه.',
    weCareMessageForNotifications: 'نودّ أن نبقى على تواصل معك',
    allowNotificationsFromSettings: 'فعّل الإشعارات من الإعدادات حتى لا تفوتك رسالة أو جلسة من مختصك.',
    goToSettings: 'الذهاب إلى الإعدادات',
    notNow: 'ليس الآن',
  },
});

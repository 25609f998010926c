/*
 * The English and Arabic wording of the event survey and of the rating faces. `EventSurvey` looks
 * up most questions by the name of their answer, as in `strings[name]`, so these keys have to
 * match the fields that are sent. The suggestions are the exception and have keys of their own.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * `ItemSelector` pairs the words of `faces` and `programFaces` with its pictures by position, so
 * each list needs five words from worst to best: "Okay" stands third and is worth 3. The Arabic
 * words for the three levels of satisfaction answer "how great is it" and literally say "very
 * great", "great" and "weak".
 */
export const surveyTexts = defineStrings({
  en: {
    specialistPerformanceValues: 'How satisfied are you with the specialist who led it?',
    sessionBenefit: 'How satisfied are you with what you gained from it?',
    sufficientDuration: 'Was it long enough?',
    enoughTimeToTalk: 'Did you have enough time to speak?',
    preferToJoinSupportGroups: 'Would you like to join a support group again?',
    wouldRecommendFriend: 'Would you recommend it to a friend?',
    futureSessionsTopics: 'What should the next meetings be about?',
    futureSessionsTopicsPlaceholder: 'For example better sleep, or quarrels at home',
    howYouKnowUS: 'How did you hear about us?',
    eventSurveySuggestions: 'What could we do better?',
    eventSurveySuggestionsPlaceholder: 'If nothing comes to mind, just say so',
    verySatisfied: 'Very satisfied',
    satisfied: 'Satisfied',
    notSatisfied: 'Not satisfied',

    /** From 1 to 5. Arabic words follow what is rated: a program, or a session. */
    faces: ['Terrible', 'Bad', 'Okay', 'Good', 'Great'],
    programFaces: ['Terrible', 'Bad', 'Okay', 'Good', 'Great'],
  },
  ar: {
    specialistPerformanceValues: 'ما مدى رضاك عن المختص الذي قاد اللقاء؟',
    sessionBenefit: 'ما مدى رضاك عمّا استفدته من اللقاء؟',
    sufficientDuration: 'هل كانت مدة اللقاء كافية؟',
    enoughTimeToTalk: 'هل كان لديك وقت كافٍ للحديث؟',
    preferToJoinSupportGroups: 'هل تودّ الانضمام إلى مجموعة دعم مرة أخرى؟',
    wouldRecommendFriend: 'هل تنصح به صديقًا؟',
    futureSessionsTopics: 'ما المواضيع التي تتمناها في اللقاءات القادمة؟',
    futureSessionsTopicsPlaceholder: 'مثلًا: نوم أفضل، أو الخلافات في المنزل',
    howYouKnowUS: 'كيف عرفتنا؟',
    eventSurveySuggestions: 'ما الذي يمكننا تحسينه؟',
    eventSurveySuggestionsPlaceholder: 'إن لم يخطر ببالك شيء، فاكتب ذلك',
    verySatisfied: 'كبير جدًا',
    satisfied: 'كبير',
    notSatisfied: 'ضعيف',

    faces: ['سيئة جداً', 'سيئة', 'جيدة', 'ممتازة', 'رائعة'],
    programFaces: ['سيئ جداً', 'سيء', 'جيد', 'ممتاز', 'رائع'],
  },
});

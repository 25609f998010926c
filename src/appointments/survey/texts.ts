import { defineStrings } from '@/foundation/strings/define';

export const surveyTexts = defineStrings({
  en: {
    professionalEmphasized: 'Did the specialist show care for how you feel?',
    professionalListening: 'Did the specialist listen to you?',
    professionalUnderstanding: 'Did the specialist understand what you are going through?',
    safety: 'Did you feel safe during the session?',
    professionalProvidedSocialMedia:
      'Did the specialist offer you contact outside Halvio, such as on social media?',
    professionalRespectedThoughts: 'Did the specialist respect your thoughts and beliefs?',
    professionalOnTime: 'Was the specialist on time?',
    fullSessionTime: 'Did the session last as long as you booked?',
    sessionEnvironment: 'Was the specialist in a calm and private place?',
    sessionTimeUsage: 'Was the time of the session used well?',
    sessionSatisfaction: 'Are you satisfied with the session?',
    surveyFail: 'We couldn’t send your answers. They are still here: please try again.',
    Rating_successfully: 'Thank you for your answers',
    Rating_successfully_desc: 'They help us make every session better.',
  },
  ar: {
    professionalEmphasized: 'هل أبدى المختص تعاطفًا مع مشاعرك؟',
    professionalListening: 'هل أصغى إليك المختص؟',
    professionalUnderstanding: 'هل تفهّم المختص ما تمر به؟',
    safety: 'هل شعرت بالأمان أثناء الجلسة؟',
    professionalProvidedSocialMedia: 'هل عرض عليك المختص التواصل خارج هالفيو، كوسائل التواصل الاجتماعي؟',
    professionalRespectedThoughts: 'هل احترم المختص أفكارك ومعتقداتك؟',
    professionalOnTime: 'هل حضر المختص في الموعد؟',
    fullSessionTime: 'هل استمرت الجلسة كامل مدتها؟',
    sessionEnvironment: 'هل كان المختص في مكان هادئ يحفظ خصوصيتك؟',
    sessionTimeUsage: 'هل استُثمر وقت الجلسة جيدًا؟',
    sessionSatisfaction: 'هل أعجبتك الجلسة؟',
    surveyFail: 'تعذّر إرسال إجاباتك. ما زالت هنا، حاول مرة أخرى.',
    Rating_successfully: 'شكرًا على إجاباتك',
    Rating_successfully_desc: 'تساعدنا على تحسين كل جلسة.',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const assessmentsHistoryTexts = defineStrings({
  en: {
    record: 'Your results',
    lastTest: 'Latest result',
    answersShow: 'Your answers show',
    noRecord: 'No result',
    chart: 'How your results changed',
    reference: 'Reference:',
    details3: 'Your result',
    didNotMakeMeasure: 'You haven’t taken an assessment yet',
    resultsNotLoaded: 'We couldn’t load your results',
    resultsNotLoadedHint: 'They’re safe with us. Please try again.',
    chartNotLoaded: 'We couldn’t load the chart',
    shareResult: 'Share your result',
  },
  ar: {
    record: 'نتائجك',
    lastTest: 'أحدث نتيجة',
    answersShow: 'تشير إجاباتك إلى',
    noRecord: 'لا توجد نتيجة',
    chart: 'كيف تغيّرت نتائجك',
    reference: 'المرجع:',
    details3: 'نتيجتك',
    didNotMakeMeasure: 'لم تُجرِ أي مقياس بعد',
    resultsNotLoaded: 'تعذّر تحميل نتائجك',
    resultsNotLoadedHint: 'نتائجك محفوظة لدينا. حاول مرة أخرى.',
    chartNotLoaded: 'تعذّر تحميل الرسم البياني',
    shareResult: 'مشاركة نتيجتك',
  },
});

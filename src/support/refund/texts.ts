import { defineStrings } from '@/foundation/strings/define';

export const supportRefundTexts = defineStrings({
  en: {
    refundSurvey: 'Refund',
    refundSurveyQuestion1: 'Why do you want a refund?',
    refundSurveyQuestion2: 'Tell us the reason',
    enterReasonForRequestingRefundSession: 'What happened?',
    refundSurveyQuestion3: 'Would you try another specialist?',
    yesForRecommendation: 'Yes, gladly',
    noThanks: 'No, thank you',
    refundSurveyQuestion4: 'What would have made the session useful?',
    suggestToMakeSessionUseful: 'Your suggestion',
    refundSurveyQuestion5: 'Would you use Halvio again?',
    refundRequestSubmitted: 'We have your request',
    refundSurveySubtitle:
      'We’ll look at it and tell you about your money. You’ll find it among your requests.',
    refundReasonMissing: 'Please select at least one reason',
    refundWordsMissing: 'Please specify the reason for the refund',
  },
  ar: {
    refundSurvey: 'استرداد المبلغ',
    refundSurveyQuestion1: 'لماذا تريد استرداد المبلغ؟',
    refundSurveyQuestion2: 'أخبرنا بالسبب',
    enterReasonForRequestingRefundSession: 'ماذا حدث؟',
    refundSurveyQuestion3: 'هل تجرّب مختصًا آخر؟',
    yesForRecommendation: 'نعم، بكل سرور',
    noThanks: 'لا، شكرًا',
    refundSurveyQuestion4: 'ما الذي كان سيجعل الجلسة مفيدة؟',
    suggestToMakeSessionUseful: 'اقتراحك',
    refundSurveyQuestion5: 'هل تستخدم هالفيو مرة أخرى؟',
    refundRequestSubmitted: 'وصلنا طلبك',
    refundSurveySubtitle: 'سننظر فيه ونخبرك بشأن المبلغ. تجده ضمن طلباتك.',
    refundReasonMissing: 'الرجاء اختيار سبب واحد على الأقل',
    refundWordsMissing: 'الرجاء توضيح سبب الاسترجاع',
  },
});

/*
 * Holds the landing pages' wording in English and Arabic, under the same keys in both. `{val}` is
 * filled in by `strings.formatString`, so a translation has to keep that name.
 */
import { defineStrings } from '@/foundation/strings/define';

/**
 * Spaces at the ends count: `plusApprovalPart1` ends with one because the link follows it
 * directly, while `yourPlanWillEnd` has none, since the page puts one before the date.
 */
export const landingTexts = defineStrings({
  en: {
    halvioPlusFlowADescription: 'Free sessions and lower prices, the whole {val}',
    perYear: ' / year',
    monthWithVal: '{val} months',
    monthARWithVal: '{val} months',
    yourPlanWillEnd: 'Your plan ends on',
    enjoySubscription: 'Enjoy your membership',
    subscribeNow: 'Join now',
    endPlusSubC: 'End my membership',
    plusApprovalPart1: 'By joining you accept the ',
    termsAndConditions: 'terms and conditions',
    endNotConfirmed:
      'We couldn’t reach the server, so we don’t know yet whether your membership has ended. Look again in a moment.',
  },
  ar: {
    halvioPlusFlowADescription: 'جلسات مجانية وأسعار أقل {val}',
    perYear: ' / سنة',
    monthWithVal: '{val} شهرًا',
    monthARWithVal: '{val} شهرًا',
    yourPlanWillEnd: 'تنتهي باقتك في',
    enjoySubscription: 'استمتع بعضويتك',
    subscribeNow: 'اشترك الآن',
    endPlusSubC: 'إنهاء العضوية',
    plusApprovalPart1: 'باشتراكك توافق على ',
    termsAndConditions: 'الشروط والأحكام',
    endNotConfirmed:
      'لم نتمكن من الوصول إلى الخادم، فلا نعرف بعد إن كانت عضويتك قد انتهت. تحقق منها بعد قليل.',
  },
});

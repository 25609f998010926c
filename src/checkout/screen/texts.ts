import { defineStrings } from '@/foundation/strings/define';

export const screenTexts = defineStrings({
  en: {
    payment2: 'Payment',

    // pay button and what is agreed to
    pay2: 'Pay',
    useOneSession: 'Use one session',
    completeBooking: 'Complete booking',
    approvalPart1: 'By continuing you accept ',
    approvalPart2: 'the consent to treatment',
    approvalPart3: ' and ',
    termsAndConditions3: 'the terms and conditions',

    // payment page
    error: 'Please note',
    continue2: 'Choose another time',
  },
  ar: {
    payment2: 'الدفع',

    pay2: 'ادفع',
    useOneSession: 'استخدم جلسة واحدة',
    completeBooking: 'أكمل الحجز',
    approvalPart1: 'بالمتابعة فإنك توافق على ',
    approvalPart2: 'إقرار الموافقة على العلاج',
    approvalPart3: ' وعلى ',
    termsAndConditions3: 'الشروط والأحكام',

    error: 'تنبيه',
    continue2: 'اختر وقتًا آخر',
  },
});

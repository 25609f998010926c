import { defineStrings } from '@/foundation/strings/define';

export const screenTexts = defineStrings({
  en: {
    payment2: 'Payment',

    // pay button and what is agreed to
    pay2: 'Pay',
    useOneSession: 'Use one session',
    completeBooking: 'Complete booking',
    totalChanged: 'The total has changed. Have a look at it, and press again to go on.',
    approvalPart1: 'By continuing you accept ',
    approvalPart2: 'the consent to treatment',
    approvalPart3: ' and ',
    termsAndConditions3: 'the terms and conditions',

    // payment page
    completePayment2: 'Complete your payment',
    error: 'Please note',
    continue2: 'Choose another time',
    pageNotLoaded: 'The payment page didn’t open',
    pageNotLoadedHint: 'Look at your connection and try again. It stays the same payment.',
  },
  ar: {
    payment2: 'الدفع',

    pay2: 'ادفع',
    useOneSession: 'استخدم جلسة واحدة',
    completeBooking: 'أكمل الحجز',
    totalChanged: 'تغيّر المبلغ الإجمالي. راجعه، ثم اضغط مرة أخرى للمتابعة.',
    approvalPart1: 'بالمتابعة فإنك توافق على ',
    approvalPart2: 'إقرار الموافقة على العلاج',
    approvalPart3: ' وعلى ',
    termsAndConditions3: 'الشروط والأحكام',

    completePayment2: 'أكمل الدفع',
    error: 'تنبيه',
    continue2: 'اختر وقتًا آخر',
    pageNotLoaded: 'لم تُفتح صفحة الدفع',
    pageNotLoadedHint: 'تحقق من اتصالك وحاول مرة أخرى. ستبقى الدفعة نفسها.',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const sectionsTexts = defineStrings({
  en: {
    // amounts
    toPay: 'To pay',
    cost: 'Price',
    discount: 'Discount',
    vat: 'VAT',
    total: 'Total',
    whyDiscount: 'Your discount',
    byMembership: 'Halvio Plus',
    byPackage: 'Package',
    byCode: (code: string) => `Code ${code}`,
    byInvitations: 'From your invitations',

    // way to pay
    payWithWallet: 'Pay from your wallet',
    forTheRest: 'For the rest:',

    // what is bought
    yourPurchase: 'What you’re paying for',
    hostedBy: (names: string) => `With ${names}`,
    paidFor: (person: string) => `For ${person}`,
    priceInRs: (price: number) => `${price} SAR`,

    // promo code
    enterCouponCode: 'Promo code',
    clearCode: 'Clear the code',
    apply: 'Apply',
    delete2: 'Remove',
    successCouponMessage: 'Your code is applied',
    invalidCouponMessage: 'This code doesn’t work here. Please check it.',
    couponEnded: 'This code no longer works.',
    firstAppointmentDiscount: '{0}% off your first session, for {1}',
    hideOffer: 'Hide the offer',

    // from invitations
    yourReferralBalance: 'From your invitations',
    payWithReferralBalance: 'Use it for this payment',

    // tax
    vatNote: 'VAT certificate',
    vatExemption: 'Saudi citizen?',
    saudiVatMessage: 'Verify your own identity and pay no VAT, also for your family’s sessions.',
    ownTestsVatMessage: 'If the tests are for you, verify your identity and pay no VAT.',
    youSave: 'You save',

    // for whom, and who pays
    selectProfile: 'Who is the session for?',
    you2: 'you',
    insuranceUsage: 'Use my insurance',
    insuranceUsageDisc: 'For your own session only. You pay just your share.',

    // what holds for the session
    refundMessage2:
      'Golden guarantee: if the session doesn’t help, you can ask for a refund within 24 hours after it ends.',
    goldGuarantee1: 'Golden guarantee',
    goldGuaranteePayment: 'Not satisfied? We’ll refund you.',
  },
  ar: {
    toPay: 'المبلغ المطلوب',
    cost: 'السعر',
    discount: 'الخصم',
    vat: 'ضريبة القيمة المضافة',
    total: 'الإجمالي',
    whyDiscount: 'خصمك',
    byMembership: 'هالفيو بلس',
    byPackage: 'الباقة',
    byCode: (code: string) => `الرمز ${code}`,
    byInvitations: 'من رصيد دعواتك',

    payWithWallet: 'ادفع من محفظتك',
    forTheRest: 'للمبلغ المتبقي:',

    yourPurchase: 'ما تدفع مقابله',
    hostedBy: (names: string) => `مع ${names}`,
    paidFor: (person: string) => `لـ ${person}`,
    priceInRs: (price: number) => `${price} ريال`,

    enterCouponCode: 'رمز الخصم',
    clearCode: 'مسح الرمز',
    apply: 'تطبيق',
    delete2: 'إزالة',
    successCouponMessage: 'طُبّق رمزك',
    invalidCouponMessage: 'هذا الرمز لا يعمل هنا. تحقق منه من فضلك.',
    couponEnded: 'لم يعد هذا الرمز يعمل.',
    firstAppointmentDiscount: 'خصم {0}% على جلستك الأولى لمدة {1}',
    hideOffer: 'إخفاء العرض',

    yourReferralBalance: 'رصيد دعواتك',
    payWithReferralBalance: 'استخدمه في هذه الدفعة',

    vatNote: 'شهادة ضريبة القيمة المضافة',
    vatExemption: 'جنسيتك سعودية؟',
    saudiVatMessage: 'تحقق من هويتك أنت ولن تدفع الضريبة، حتى عن جلسات عائلتك.',
    ownTestsVatMessage: 'إن كانت التحاليل لك، فتحقق من هويتك ولن تدفع الضريبة.',
    youSave: 'توفّر',

    selectProfile: 'لمن الجلسة؟',
    you2: 'أنت',
    insuranceUsage: 'استخدم تأميني',
    insuranceUsageDisc: 'لجلستك أنت فقط، وتدفع حصتك وحدها.',

    refundMessage2: 'الضمان الذهبي: إن لم تفدك الجلسة، يمكنك طلب استرداد مبلغك خلال 24 ساعة من انتهائها.',
    goldGuarantee1: 'الضمان الذهبي',
    goldGuaranteePayment: 'لم تعجبك الجلسة؟ نعيد لك مبلغك.',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const medicalContactDetailsTexts = defineStrings({
  en: {
    mobileNumber2: 'Mobile number',
    ziriduInforamtionSharedMessage:
      'The laboratory needs these details to prepare your tests and to reach you.',
    inforamtionSharedMessage: 'The pharmacy needs these details to prepare your medicine and to reach you.',
    verifiedViaYaqeen: 'Use the name on your identity card.',
    ziriduAgreeShareInfo: 'I agree that these details are shared with the laboratory.',
    agreeShareInfo: 'I agree that these details and my prescription are shared with the pharmacy.',
    enterSuccessIdNumber: 'Write your identity number.',
  },
  ar: {
    mobileNumber2: 'رقم الجوال',
    ziriduInforamtionSharedMessage: 'يحتاج المختبر إلى هذه البيانات لتجهيز تحاليلك والتواصل معك.',
    inforamtionSharedMessage: 'تحتاج الصيدلية إلى هذه البيانات لتجهيز دوائك والتواصل معك.',
    verifiedViaYaqeen: 'استخدم الاسم المكتوب في بطاقة هويتك.',
    ziriduAgreeShareInfo: 'أوافق على مشاركة هذه البيانات مع المختبر.',
    agreeShareInfo: 'أوافق على مشاركة هذه البيانات ووصفتي مع الصيدلية.',
    enterSuccessIdNumber: 'اكتب رقم هويتك.',
  },
});

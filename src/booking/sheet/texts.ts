import { defineStrings } from '@/foundation/strings/define';

export const sheetTexts = defineStrings({
  en: {
    appointmentDuration2: 'Length of the session',
    recommended2: 'Recommended',
    theSessions2: 'Number of sessions',

    paymentHint: 'You pay for all sessions together. Here you choose the time of the first one.',

    beforeVat: 'before VAT',
    lengthNotFound: 'No times for this session yet',
    lengthNotFoundHint: 'We couldn’t find out how long it lasts. Try again, or ask customer service.',

    askingInsurer: 'We’re asking your insurer. You needn’t wait.',
    notWithInsurance: 'Your insurance doesn’t pay for sessions with this specialist.',
    confirmBirthDate: 'Your birth date',
    bornOn: 'You gave {hijri} in the Hijri calendar. For the insurance this is {gregorian}.',
    birthDateIsRight: 'That’s right',
  },
  ar: {
    appointmentDuration2: 'مدة الجلسة',
    recommended2: 'ننصح به',
    theSessions2: 'عدد الجلسات',

    paymentHint: 'تدفع قيمة الجلسات كلها معًا، وتختار هنا موعد الجلسة الأولى.',

    beforeVat: 'قبل الضريبة',
    lengthNotFound: 'لا مواعيد لهذه الجلسة بعد',
    lengthNotFoundHint: 'لم نتمكن من معرفة مدتها. حاول مرة أخرى، أو اطلب المساعدة من خدمة العملاء.',

    askingInsurer: 'نسأل شركة التأمين الآن، ولا يلزمك الانتظار.',
    notWithInsurance: 'تأمينك لا يغطي الجلسات مع هذا المختص.',
    confirmBirthDate: 'تاريخ ميلادك',
    bornOn: 'تاريخ ميلادك الهجري {hijri}، ويوافق لدى التأمين {gregorian}.',
    birthDateIsRight: 'نعم، هذا صحيح',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const sheetTexts = defineStrings({
  en: {
    paymentHint: 'You pay for all sessions together. Here you choose the time of the first one.',

    price2: 'Price',
    confirmBirthDate: 'Your birth date',
    bornOn: 'You gave {hijri} in the Hijri calendar. For the insurance this is {gregorian}.',
    birthDateIsRight: 'That’s right',
  },
  ar: {
    paymentHint: 'تدفع قيمة الجلسات كلها معًا، وتختار هنا موعد الجلسة الأولى.',

    price2: 'السعر',
    confirmBirthDate: 'تاريخ ميلادك',
    bornOn: 'تاريخ ميلادك الهجري {hijri}، ويوافق لدى التأمين {gregorian}.',
    birthDateIsRight: 'نعم، هذا صحيح',
  },
});

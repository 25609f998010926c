import { defineStrings } from '@/foundation/strings/define';

export const uiKitStrings = defineStrings({
  en: {
    back: 'Back',
    cardDetails: 'Details',
    close: 'Close',
    copied: 'Copied',
    openPicture: 'Open the picture',
    phoneNumberNotAvailable: 'Phone number is not available',
    plus9: '9+',
  },
  ar: {
    back: 'رجوع',
    cardDetails: 'التفاصيل',
    close: 'إغلاق',
    copied: 'تم النسخ',
    openPicture: 'فتح الصورة',
    phoneNumberNotAvailable: 'رقم الهاتف غير متاح',
    plus9: '+9',
  },
});

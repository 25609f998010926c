import { defineStrings } from '@/foundation/strings/define';

export const uiKitStrings = defineStrings({
  en: {
    back: 'Back',
    cardDetails: 'Details',
    close: 'Close',
    comingSoon: 'Coming soon',
    comingSoonDesc: 'We’re taking good care of this page. It will open here when it’s ready for you.',
    copied: 'Copied',
    loadingNow: 'Loading',
    lowerPanel: 'Show less',
    openPicture: 'Open the picture',
    phoneNumberNotAvailable: 'Phone number is not available',
    plus9: '9+',
    raisePanel: 'Show more',
    refresh: 'Refresh',
  },
  ar: {
    back: 'رجوع',
    cardDetails: 'التفاصيل',
    close: 'إغلاق',
    comingSoon: 'قريبًا',
    comingSoonDesc: 'نُعدّ هذه الصفحة بعناية، وستجدها هنا حين تكون جاهزة لك.',
    copied: 'تم النسخ',
    loadingNow: 'جارٍ التحميل',
    lowerPanel: 'عرض أقل',
    openPicture: 'فتح الصورة',
    phoneNumberNotAvailable: 'رقم الهاتف غير متاح',
    plus9: '+9',
    raisePanel: 'عرض المزيد',
    refresh: 'تحديث',
  },
});

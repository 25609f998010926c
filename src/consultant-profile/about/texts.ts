import { defineStrings } from '@/foundation/strings/define';

export const aboutTexts = defineStrings({
  en: {
    seeMore: 'See more',
    less: 'Less',
    experience: 'Experience',
    consultationMethod: 'Sessions by',
    language: 'Languages',
    consultationAge: 'Works with',
    subspecialties: 'Helps with',
  },
  ar: {
    seeMore: 'عرض المزيد',
    less: 'عرض أقل',
    experience: 'الخبرة',
    consultationMethod: 'طريقة الجلسة',
    language: 'اللغات',
    consultationAge: 'الفئات العمرية',
    subspecialties: 'يساعدك في',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const filterTexts = defineStrings({
  en: {
    consultantsFiltration: 'Filter specialists',
    budget: 'Price of 30 minutes',
    minimum: 'At least',
    maximum: 'At most',
    sessionType: 'Type of session',
    psychological: 'Psychological',
    familyTherapy: 'Family',
    gender: 'Specialist’s gender',
    typeOfConsultant: 'Who you’d like to talk to',
    qualifications: 'Specialisation',
    emotions: 'What you’re going through',
    reset: 'Reset',

    filterNotLoaded: 'The filters didn’t load',
    nobodyMatches: 'Nobody matches all of this. Try it with fewer filters.',
    notCounted: 'We couldn’t find out who matches.',
  },
  ar: {
    consultantsFiltration: 'تصفية المختصين',
    budget: 'سعر 30 دقيقة',
    minimum: 'من',
    maximum: 'إلى',
    sessionType: 'نوع الجلسة',
    psychological: 'نفسية',
    familyTherapy: 'أسرية',
    gender: 'جنس المختص',
    typeOfConsultant: 'من تفضّل أن تتحدث معه؟',
    qualifications: 'التخصص',
    emotions: 'ما تمر به',
    reset: 'مسح الكل',

    filterNotLoaded: 'تعذّر تحميل خيارات التصفية',
    nobodyMatches: 'لا يوجد مختص يطابق كل هذه الخيارات. جرّب خيارات أقل.',
    notCounted: 'تعذّرت معرفة المختصين المطابقين.',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const sessionDetailsTexts = defineStrings({
  en: {
    ID: 'Session number',
    type: 'Kind of session',
    status: 'Status',
    isPackage: 'Part of a package',
    recommendation: 'Recommendations',
    viewProfile2: 'View profile',
    shareAppointment: 'Share a picture of this page',
    addToCalendarHint: 'Your phone can remind you of it',
    reschedule: 'Choose another time',
    rescheduleHint: 'Move it to a time that suits you better',
  },
  ar: {
    ID: 'رقم الجلسة',
    type: 'نوع الجلسة',
    status: 'الحالة',
    isPackage: 'ضمن باقة',
    recommendation: 'التوصيات',
    viewProfile2: 'عرض الملف',
    shareAppointment: 'مشاركة صورة لهذه الصفحة',
    addToCalendarHint: 'ليذكّرك هاتفك بها',
    reschedule: 'اختر وقتًا آخر',
    rescheduleHint: 'انقلها إلى وقت يناسبك أكثر',
  },
});

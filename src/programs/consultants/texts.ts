import { defineStrings } from '@/foundation/strings/define';

export const programConsultantsTexts = defineStrings({
  en: {
    theConsultant: 'Your specialist',
    nearestAvailableTime: 'Next free time',
    ratings: (count: number): string => (count === 1 ? 'rating' : 'ratings'),
    noSeatsAvailableForConsultant:
      'This specialist’s places in the program are all taken at the moment. Please choose somebody else.',
    noFreeConsultants: 'No free sessions at the moment',
    noFreeConsultantsHint: 'You can also book a session with any of our specialists.',
    noProgramConsultants: 'Nobody leads this program at the moment',
    noProgramConsultantsHint: 'Please look in again in a few days.',
    noCompanyConsultants: 'No specialists yet',
    noCompanyConsultantsHint: 'Your organization’s specialists will be listed here.',
    noDurations: 'This specialist has no sessions of this kind at the moment. Please choose somebody else.',
    sureToCompleteBooking: 'Book this session?',
  },
  ar: {
    theConsultant: 'المختص الذي يرافقك',
    nearestAvailableTime: 'أقرب موعد',
    ratings: (count: number): string => (count >= 3 && count <= 10 ? 'تقييمات' : 'تقييم'),
    noSeatsAvailableForConsultant: 'اكتملت المقاعد لدى هذا المختص في البرنامج حاليًا. اختر مختصًا آخر.',
    noFreeConsultants: 'لا توجد جلسات مجانية الآن',
    noFreeConsultantsHint: 'يمكنك أيضًا حجز جلسة مع أي من مختصينا.',
    noProgramConsultants: 'لا يوجد مختص لهذا البرنامج الآن',
    noProgramConsultantsHint: 'عد إلى هنا بعد أيام قليلة.',
    noCompanyConsultants: 'لا يوجد مختصون بعد',
    noCompanyConsultantsHint: 'سيظهر هنا المختصون الذين توفرهم جهة عملك.',
    noDurations: 'لا يقدّم هذا المختص جلسات من هذا النوع حاليًا. اختر مختصًا آخر.',
    sureToCompleteBooking: 'هل تؤكد حجز هذه الجلسة؟',
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const homeStrings = defineStrings({
  en: {
    goodMorning: 'Good morning',
    goodEvening: 'Good evening',
    homeQuestion: 'What would help you today?',
    findConsultant: 'Find a consultant',
    findConsultantHint: 'Therapists and doctors who take their time for you',
    coupleConsultants: 'Therapists for couples',
    coupleConsultantsHint: 'Talk it over together, with somebody who listens to both',
    searchConsultantByName: 'Search by name',
    searchConsultantByNameHint: 'You know who you are looking for',
  },
  ar: {
    goodMorning: 'صباح الخير',
    goodEvening: 'مساء الخير',
    homeQuestion: 'ما الذي قد يساعدك اليوم؟',
    findConsultant: 'ابحث عن مختص',
    findConsultantHint: 'معالجون وأطباء يمنحونك وقتهم واهتمامهم',
    coupleConsultants: 'مختصون للأزواج',
    coupleConsultantsHint: 'تحدّثا معًا مع من يستمع لكليكما',
    searchConsultantByName: 'ابحث بالاسم',
    searchConsultantByNameHint: 'إن كنت تعرف من تبحث عنه',
  },
});

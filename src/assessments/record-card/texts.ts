import { defineStrings } from '@/foundation/strings/define';

export const assessmentsRecordCardTexts = defineStrings({
  en: {
    howMentalHealth: 'How is your mental health?',
    seeYourRecord: 'See your results and how they changed',
  },
  ar: {
    howMentalHealth: 'كيف هي صحتك النفسية؟',
    seeYourRecord: 'اطّلع على نتائجك وكيف تغيّرت',
  },
});

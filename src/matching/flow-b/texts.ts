import { defineStrings } from '@/foundation/strings/define';

export const flowBTexts = defineStrings({
  en: { question_no_of_length: (number: number, length: number) => `Question ${number} of ${length}` },
  ar: { question_no_of_length: (number: number, length: number) => `السؤال ${number} من ${length}` },
});

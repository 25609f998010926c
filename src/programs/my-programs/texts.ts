import { defineStrings } from '@/foundation/strings/define';

export const myProgramsTexts = defineStrings({
  en: { complete2: 'complete' },
  ar: { complete2: 'مكتمل' },
});

import { defineStrings } from '@/foundation/strings/define';

export const consultantProfileStrings = defineStrings({
  en: { 'consultant-profile': 'Consultant' },
  ar: { 'consultant-profile': 'المختص' },
});

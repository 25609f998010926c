import { defineStrings } from '@/foundation/strings/define';

export const supportHelpTexts = defineStrings({
  en: { numbersImportant: 'Important numbers', Blog: 'Blog' },
  ar: { numbersImportant: 'أرقام مهمة', Blog: 'المدونة' },
});

import { defineStrings } from '@/foundation/strings/define';

export const catalogueTexts = defineStrings({
  en: {
    consultantProgram: (name: string) => `${name}’s programs`,
    consultantEvents: (name: string) => `${name}’s events`,
  },
  ar: {
    consultantProgram: (name: string) => `برامج ${name}`,
    consultantEvents: (name: string) => `لقاءات ${name}`,
  },
});

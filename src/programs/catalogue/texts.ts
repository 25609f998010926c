/*
 * Holds the catalogue's own text in English and Arabic, with a name filled in.
 */
import { defineStrings } from '@/foundation/strings/define';

export const catalogueTexts = defineStrings({
  en: {
    consultantProgram: (name: string) => `${name}’s programs`,
  },
  ar: {
    consultantProgram: (name: string) => `برامج ${name}`,
  },
});

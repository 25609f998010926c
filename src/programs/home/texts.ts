import { defineStrings } from '@/foundation/strings/define';

export const programsHomeTexts = defineStrings({
  en: {
    programsWithVal: { one: '1 program', two: '2 programs', few: 'programs', many: 'programs' },
  },
  ar: {
    programsWithVal: { one: 'برنامج واحد', two: 'برنامجان', few: 'برامج', many: 'برنامجًا' },
  },
});

import { defineStrings } from '@/foundation/strings/define';

export const statisticsTexts = defineStrings({ en: {}, ar: {} });

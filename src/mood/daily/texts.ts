import { defineStrings } from '@/foundation/strings/define';

export const dailyTexts = defineStrings({ en: {}, ar: {} });

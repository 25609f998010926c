import { defineStrings } from '@/foundation/strings/define';

export const topicsTexts = defineStrings({ en: {}, ar: {} });

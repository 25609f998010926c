import { defineStrings } from '@/foundation/strings/define';

export const profileTexts = defineStrings({ en: {}, ar: {} });

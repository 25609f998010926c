import { defineStrings } from '@/foundation/strings/define';

export const postTexts = defineStrings({ en: {}, ar: {} });

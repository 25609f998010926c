import { defineStrings } from '@/foundation/strings/define';

export const moreProfileTexts = defineStrings({ en: {}, ar: {} });

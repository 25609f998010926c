import { defineStrings } from '@/foundation/strings/define';

export const moreFrameTexts = defineStrings({ en: {}, ar: {} });

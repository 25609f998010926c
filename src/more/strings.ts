import { defineStrings } from '@/foundation/strings/define';

export const moreStrings = defineStrings({ en: {}, ar: {} });

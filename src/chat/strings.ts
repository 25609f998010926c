import { defineStrings } from '@/foundation/strings/define';

export const chatStrings = defineStrings({ en: {}, ar: {} });

import { defineStrings } from '@/foundation/strings/define';

export const moodStrings = defineStrings({ en: {}, ar: {} });

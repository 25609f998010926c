import { defineStrings } from '@/foundation/strings/define';

export const consultantProfileStrings = defineStrings({ en: {}, ar: {} });

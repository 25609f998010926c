import { defineStrings } from '@/foundation/strings/define';

export const shellStrings = defineStrings({ en: {}, ar: {} });

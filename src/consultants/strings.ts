import { defineStrings } from '@/foundation/strings/define';

export const consultantsStrings = defineStrings({ en: {}, ar: {} });

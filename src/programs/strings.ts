import { defineStrings } from '@/foundation/strings/define';

export const programsStrings = defineStrings({ en: {}, ar: {} });

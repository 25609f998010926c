import { defineStrings } from '@/foundation/strings/define';

export const foundationStrings = defineStrings({ en: {}, ar: {} });

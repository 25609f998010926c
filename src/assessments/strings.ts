import { defineStrings } from '@/foundation/strings/define';

export const assessmentsStrings = defineStrings({ en: {}, ar: {} });

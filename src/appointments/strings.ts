import { defineStrings } from '@/foundation/strings/define';

export const appointmentsStrings = defineStrings({ en: {}, ar: {} });

import { defineStrings } from '@/foundation/strings/define';

export const bookingStrings = defineStrings({ en: {}, ar: {} });

import { defineStrings } from '@/foundation/strings/define';

export const walletStrings = defineStrings({ en: {}, ar: {} });

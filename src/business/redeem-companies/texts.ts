import { defineStrings } from '@/foundation/strings/define';

export const businessRedeemCompaniesTexts = defineStrings({ en: {}, ar: {} });

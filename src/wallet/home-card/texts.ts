import { defineStrings } from '@/foundation/strings/define';

export const homeCardTexts = defineStrings({
  en: {
    becauseTheirHappinessIsExtremely: 'Because their happiness matters',
    halvioAllowYou: 'Send a friend money for a session',
    giftFriend: 'Send a gift',
  },
  ar: {
    becauseTheirHappinessIsExtremely: 'لأن سعادتهم تهمك',
    halvioAllowYou: 'أرسل لصديقك مبلغًا لجلسة مع مختص',
    giftFriend: 'أرسل هدية',
  },
});

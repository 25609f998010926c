import { defineStrings } from '@/foundation/strings/define';

export const homeCardTexts = defineStrings({
  en: {
    becauseTheirHappinessIsExtremely: 'Because their happiness matters',
    halvioAllowYou: 'Give a friend a session that does them good',
    giftFriend: 'Send a gift',
  },
  ar: {
    becauseTheirHappinessIsExtremely: 'لأن سعادتهم تهمك',
    halvioAllowYou: 'أهدِ صديقك جلسة تريح قلبه',
    giftFriend: 'أرسل هدية',
  },
});

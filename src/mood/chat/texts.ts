import { defineStrings } from '@/foundation/strings/define';

export const chatMoodTexts = defineStrings({
  en: {
    chatMoodTrackerTitle: 'How are you before your session? A few words now can help you begin.',
    writeNow: 'Write now',
  },
  ar: {
    chatMoodTrackerTitle: 'كيف حالك قبل الجلسة؟ كلمات قليلة الآن قد تسهّل عليك البداية.',
    writeNow: 'اكتب الآن',
  },
});
